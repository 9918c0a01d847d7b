using Hushery.Engine;

/// <summary>Reads the invitation that opened the app. A desktop gets none.</summary>
public class InvitationLinkClient : Component
{
    protected override void OnWake() => SceneObject.Keep();
}
