using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Rating;

/// <summary>
/// What the rating dialogs share. They only report the player's choice, and never call the rating module.
/// Their owner hears <c>OnDismiss</c> twice for each closing.
/// </summary>
/// <param name="name">What the names of the dialog's parts and of its exit clip begin with.</param>
public abstract class RatingDialog(string name, string enterState, string exitState) : SdkAnimatedPanel(name, new(enterState, exitState, name + "Exit"))
{
    private readonly string prefix = name + ".";

    public void Show()
    {
        TellPrepared();
        Parts.SetActiveWithParent(true);
        TellShown();
        ReadTemplate();
        WireExit("Close");
        SetUp();
        PlayEnter();
    }

    public void OnClose() => PlayExit();

    public override void Close() => OnClose();

    public override void Dismiss()
    {
        TellDismissed();
        Parts.SetActiveWithParent(false);
    }

    /// <summary>Fills and wires all but the close button.</summary>
    protected abstract void SetUp();

    protected string NameOf(string part) => prefix + part;

    /// <summary>Without a text source the template's own text stays.</summary>
    protected void Fill(string part, string key)
    {
        if (i18n != null) Translate(NameOf(part), key);
    }

    /// <summary>A button that starts the exit and then acts.</summary>
    protected void WireExit(string part, Action? action = null) => Wire(NameOf(part), () =>
    {
        PlayExit();
        Tell(action);
    });
}
