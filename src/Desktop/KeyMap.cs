/*
 * Translates SDL's key codes, which follow the user's keyboard layout, to the engine's keys;
 * InputFeed passes on neither press nor release of a key that comes out as None.
 */
using Hushery.Engine;
using SDL;
using static SDL.SDL_Keycode;

namespace Hushery.Desktop;

/// <summary>The engine's names for the window's keys, as the user's layout has them.</summary>
internal static class KeyMap
{
    /// <summary>
    /// Letters, digits and F keys are mapped by their distance from the first, so Key must keep
    /// each of these runs unbroken and ascending: SDLK_C lies 2 past SDLK_A and gives Key.A + 2.
    /// Keypad 0 has an arm of its own because SDL numbers it after keypad 9.
    /// </summary>
    public static Key KeyOf(SDL_Keycode key) => key switch
    {
        SDLK_LSHIFT or SDLK_RSHIFT => Key.Shift,
        SDLK_LCTRL or SDLK_RCTRL => Key.Control,
        SDLK_LALT or SDLK_RALT => Key.Alt,
        SDLK_LGUI or SDLK_RGUI => Key.Super,
        >= SDLK_A and <= SDLK_Z => Key.A + (int)(key - SDLK_A),
        >= SDLK_0 and <= SDLK_9 => Key.Digit0 + (int)(key - SDLK_0),
        SDLK_KP_0 => Key.Digit0,
        >= SDLK_KP_1 and <= SDLK_KP_9 => Key.Digit1 + (int)(key - SDLK_KP_1),
        >= SDLK_F1 and <= SDLK_F12 => Key.F1 + (int)(key - SDLK_F1),
        SDLK_LEFT => Key.Left,
        SDLK_RIGHT => Key.Right,
        SDLK_UP => Key.Up,
        SDLK_DOWN => Key.Down,
        SDLK_HOME => Key.Home,
        SDLK_END => Key.End,
        SDLK_PAGEUP => Key.PageUp,
        SDLK_PAGEDOWN => Key.PageDown,
        SDLK_ESCAPE => Key.Escape,
        SDLK_RETURN or SDLK_KP_ENTER => Key.Enter,
        SDLK_TAB => Key.Tab,
        SDLK_SPACE => Key.Space,
        SDLK_BACKSPACE => Key.Backspace,
        SDLK_DELETE => Key.Delete,
        SDLK_INSERT => Key.Insert,
        _ => Key.None,
    };
}
