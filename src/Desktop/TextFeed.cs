using Hushery.Engine;
using SDL;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>Hands the engine what is typed, with the help of the system's input method and on-screen keyboard.</summary>
internal sealed unsafe class TextFeed(SDL_Window* window)
{
    // Where no keyboard opens on the screen, nothing has to be lost of what is typed right after a click.
    private readonly bool staysOn = SDL_GetCurrentVideoDriver() == "x11" && !SDL_HasScreenKeyboardSupport();

    // The word that the input method is at, one that was taken from it, and one that it has ended without its text so far.
    private string unfinished = "", taken = "", ended = "";
    private SceneObject? writer;
    private Rect area;

    /// <summary>Must precede the first event of a frame.</summary>
    public void BeginFrame(Letterbox letterbox, float density)
    {
        var typing = PointerInput.TypingArea;
        var selected = EventSystem.Current?.Selected;
        // The press that chose its field may have come with the word.
        var begins = unfinished.Length > 0 && writer == null;
        writer = unfinished.Length > 0 ? writer ?? selected : null;
        if (unfinished.Length > 0 && (typing == null || selected != writer))
        {
            // Its field is gone, and the next one must not get the word.
            TakeWord();
            SDL_StopTextInput(window);
        }
        ended = "";

        var isOn = SDL_TextInputActive(window);
        if (isOn && typing == null && !staysOn)
            SDL_StopTextInput(window);
        else if (!isOn && (typing != null || staysOn))
            SDL_StartTextInput(window);
        // X11 mixes up the letters that come while it is told. When a word begins, none are on their way.
        if (typing is { } place && (begins || !staysOn))
            Tell(new Rect(letterbox.ToWindow(new(place.XMin, place.YMax)) / density, place.Size * letterbox.Scale / density));
    }

    public void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when e.text.GetText() is { } text:
                // Some input methods bring the word all the same, before anything else is typed.
                if (text != taken)
                    PointerInput.TypeText(text);
                taken = ended = "";
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING when e.edit.GetText() is { } text:
                ended = text.Length == 0 ? unfinished : "";
                PointerInput.ShowUnfinished(unfinished = text);
                if (text.Length > 0)
                    taken = "";
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // SDL drops every text that comes while one of these is held, as for Alt+Tab.
                if (ended.Length > 0 && (e.key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_ALT)) != 0)
                    PointerInput.TypeText(ended);
                taken = ended = "";
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when unfinished.Length > 0:
                // Whoever presses "Send" means the last word, too.
                PointerInput.TypeText(unfinished);
                TakeWord();
                SDL_StopTextInput(window);
                SDL_StartTextInput(window);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST when unfinished.Length > 0:
                // SDL has stopped the input method, and starts it when the focus comes back.
                PointerInput.TypeText(unfinished);
                TakeWord();
                break;
        }
    }

    private void TakeWord()
    {
        (taken, writer) = (unfinished, null);
        PointerInput.ShowUnfinished(unfinished = "");
    }

    private void Tell(Rect place)
    {
        if (place == area)
            return;
        area = place;
        var rect = new SDL_Rect { x = (int)place.X, y = (int)place.Y, w = (int)place.Width, h = (int)place.Height };
        SDL_SetTextInputArea(window, &rect, 0);
    }
}
