using Hushery.Engine;

/// <summary>Reads the invitation that opened the app. A desktop gets none.</summary>
public class InvitationLinkClient : Component
{
    /// <summary>The last code that came with a link.</summary>
    public static string InviteCode = "";

    static InvitationLinkClient() => ProcessState.Register(() => InviteCode = "");

    protected override void OnWake() => SceneObject.Keep();
}
