using System.Numerics;
using Hushery.Engine;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>Hands what the user does in the window to the engine, event by event. The system makes a finger act as the mouse.</summary>
internal sealed unsafe class InputFeed
{
    // Held when the focus went. Away from the window their release goes unheard; SDL then takes the next press for the same
    // one, and tells no more than its end. So "released" notes which of them are up already.
    private SDL_MouseButtonFlags adrift, released;

    /// <param name="density">Real pixels for each unit of the events' positions.</param>
    public void Take(in SDL_Event e, Letterbox letterbox, float density)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MoveTo(e.motion.x, e.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when ButtonOf(e.button.Button) is { } button:
                MoveTo(e.button.x, e.button.y);
                var flag = (SDL_MouseButtonFlags)(1 << (e.button.button - 1));
                if (e.button.down || (released & flag) != 0 && e.button.which != SDL_TOUCH_MOUSEID)
                    PointerInput.Press(button);
                if (!e.button.down)
                    PointerInput.Release(button);
                adrift &= ~flag;
                released &= ~flag;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // Whoever swipes sideways means the same as whoever turns the wheel.
                PointerInput.Wheel(MathF.Abs(e.wheel.x) > MathF.Abs(e.wheel.y) ? -e.wheel.x : e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyMap.KeyOf(e.key.key) is var key and not Key.None:
                PointerInput.KeyDown(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyMap.KeyOf(e.key.key) is var key and not Key.None:
                PointerInput.KeyUp(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when e.text.GetText() is { } text:
                PointerInput.TypeText(text);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                PointerInput.LetGo();
                adrift = SDL_GetMouseState(null, null);
                break;
        }

        void MoveTo(float x, float y) => PointerInput.MoveTo(letterbox.ToLogical(new Vector2(x, y) * density));
    }

    /// <summary>Must follow the last event of a frame.</summary>
    public void FinishFrame()
    {
        if (adrift != 0)
            released = adrift & ~SDL_GetGlobalMouseState(null, null);
    }

    private static int? ButtonOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => 0,
        SDLButton.SDL_BUTTON_RIGHT => 1,
        SDLButton.SDL_BUTTON_MIDDLE => 2,
        _ => null,
    };
}
