namespace Trelvan.SDK.Modules.Account;

/// <summary>Lets the host see the re-login panel just before it is shown.</summary>
public interface TrelvanAccountUIBehaviourDelegate
{
    void DidSetUpReLoginObject(TrelvanAccountReLoginPanelBehaviour panel);
}
