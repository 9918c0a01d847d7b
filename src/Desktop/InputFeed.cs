using System.Numerics;
using Hushery.Engine;
using SDL;
using static SDL.SDL_Keycode;

namespace Hushery.Desktop;

/// <summary>Hands what the user does in the window to the engine, event by event. The system makes a finger act as the mouse.</summary>
internal static class InputFeed
{
    /// <param name="density">Real pixels for each unit of the events' positions.</param>
    public static void Take(in SDL_Event e, Letterbox letterbox, float density)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MoveTo(e.motion.x, e.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when ButtonOf(e.button.Button) is { } button:
                MoveTo(e.button.x, e.button.y);
                PointerInput.Press(button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when ButtonOf(e.button.Button) is { } button:
                MoveTo(e.button.x, e.button.y);
                PointerInput.Release(button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // Whoever swipes sideways means the same as whoever turns the wheel.
                PointerInput.Wheel(MathF.Abs(e.wheel.x) > MathF.Abs(e.wheel.y) ? -e.wheel.x : e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(e.key.key) is var key and not Key.None:
                PointerInput.KeyDown(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyOf(e.key.key) is var key and not Key.None:
                PointerInput.KeyUp(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when e.text.GetText() is { } text:
                PointerInput.TypeText(text);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                PointerInput.LetGo();
                break;
        }

        void MoveTo(float x, float y) => PointerInput.MoveTo(letterbox.ToLogical(new Vector2(x, y) * density));
    }

    private static int? ButtonOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => 0,
        SDLButton.SDL_BUTTON_RIGHT => 1,
        SDLButton.SDL_BUTTON_MIDDLE => 2,
        _ => null,
    };

    private static Key KeyOf(SDL_Keycode key) => key switch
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
