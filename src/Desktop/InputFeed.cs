using System.Numerics;
using Hushery.Engine;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>Hands what the user does in the window to the engine, event by event. The system makes a finger act as the mouse.</summary>
internal sealed unsafe class InputFeed
{
    // The main button was held when the focus went. X11 then keeps its release from SDL, which takes the next press for the same
    // one and tells no more than its end. So these note the release, for that press to be found.
    private bool isAdrift, isReleased;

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
                if (e.button.down || isReleased && button == 0)
                    PointerInput.Press(button);
                if (!e.button.down)
                    PointerInput.Release(button);
                if (button == 0)
                    isAdrift = isReleased = false;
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
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                PointerInput.LetGo();
                isAdrift = SDL_GetCurrentVideoDriver() == "x11" && IsMainButton(SDL_GetMouseState(null, null));
                break;
        }

        void MoveTo(float x, float y) => PointerInput.MoveTo(letterbox.ToLogical(new Vector2(x, y) * density));
    }

    /// <summary>Must follow the last event of a frame.</summary>
    public void FinishFrame()
    {
        if (!isAdrift)
            return;
        float x, y;
        var isDown = IsMainButton(SDL_GetGlobalMouseState(&x, &y));
        if (isDown && isReleased && IsInFocusedWindow(x, y))
        {
            PointerInput.Press();
            isAdrift = isReleased = false;
        }
        else if (!isDown)
        {
            isReleased = true;
        }
    }

    private static bool IsMainButton(SDL_MouseButtonFlags down) => (down & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    private static bool IsInFocusedWindow(float x, float y)
    {
        var window = SDL_GetKeyboardFocus();
        int left, top, width, height;
        return window != null && SDL_GetWindowPosition(window, &left, &top) && SDL_GetWindowSize(window, &width, &height)
            && x >= left && x < left + width && y >= top && y < top + height;
    }

    private static int? ButtonOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => 0,
        SDLButton.SDL_BUTTON_RIGHT => 1,
        SDLButton.SDL_BUTTON_MIDDLE => 2,
        _ => null,
    };
}
