using Hushery.Engine;

/// <summary>Has the player sign the publisher's agreements.</summary>
[ScriptVisible]
public class TrelvanAgreementManager : Singleton<TrelvanAgreementManager>
{
    /// <summary>Asks whether anything is still to be signed.</summary>
    public void OnRequestStatusCustomClick() { }
}
