/*
 * Gets a token from a TestSignIn page, or answers null within the call when the services are
 * unavailable, just as for a cancelled sign-in.
 */
namespace Hushery.DeviceServices;

internal sealed class GoogleStandIn(ServiceLink services) : IGoogleSignIn
{
    private readonly TestSignIn signIn = new(services, "googleplus", "Google");

    public void FetchToken(Action<string?> answer)
    {
        if (signIn.IsAvailable)
            signIn.Ask(answer);
        else
            answer(null);
    }
}
