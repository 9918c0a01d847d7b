using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

/// <summary>What the agreement dialogs share. They only report the player's choice, and never call the agreement module.</summary>
public abstract class AgreementDialog<TRecord>(string tag, PanelAnimation animation) : SdkAnimatedPanel(tag, animation)
{
    public void ShowData(TRecord record)
    {
        TellPrepared();
        Show();
        TellShown();
        ReadTemplate();
        SetUp(record);
        PlayEnter();
    }

    public void Show() => Parts.SetActiveWithParent(true);

    public override void Dismiss() => Parts.SetActiveWithParent(false);

    /// <summary>Fills the texts and wires the buttons.</summary>
    protected abstract void SetUp(TRecord record);

    protected void ActAndLeave(Action? action)
    {
        if (IsLeaving) return;
        Tell(action);
        PlayExit();
    }
}
