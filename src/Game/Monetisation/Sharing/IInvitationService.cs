/// <summary>The invitation service's client on the device. It answers with JSON texts, as messages to the object "InvitationLinkClient".</summary>
public interface IInvitationService
{
    /// <summary>Hands the service the link that opened the app, if one did. The answer goes to "_RestoreCallBack".</summary>
    void RestoreLaunchLink();

    /// <summary>The answer goes to "_MobIdCallback".</summary>
    void RequestId(LinkScene scene);
}
