using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Turns the answers of the two login managers into profiles. A profile comes exactly when there is no error.</summary>
internal static class Credentials
{
    /// <summary>False for the types whose scenes need no credential, or fetch it themselves.</summary>
    public static bool ComesFromHost(TrelvanLoginType loginType) =>
        loginType is not (TrelvanLoginType.Guest or TrelvanLoginType.TrelvanAccount or TrelvanLoginType.Apple);

    public static void Fetch(this TrelvanAccountLoginManager manager, int requestCode, Action<TrelvanError, TrelvanThirdPartyAuthorizationProfile?> answer) =>
        manager.Login(requestCode, (error, result) => Answer(error, result == null ? null : OfTrelvanAccount(result.GetToken()), "114101", answer));

    public static void Fetch(this TrelvanAppleLoginManager manager, Action<TrelvanError, TrelvanAppleAccountAuthorizationProfile?> answer) =>
        manager.Login((error, result) => Answer(error, result == null ? null : OfApple(result), "114201", answer));

    public static TrelvanThirdPartyAuthorizationProfile OfTrelvanAccount(string token)
    {
        var profile = new TrelvanThirdPartyAuthorizationProfile();
        profile.SetPlatform(TrelvanLoginType.TrelvanAccount);
        profile.SetToken(token);
        return profile;
    }

    private static TrelvanAppleAccountAuthorizationProfile OfApple(TrelvanAppleTokenResult result)
    {
        var profile = new TrelvanAppleAccountAuthorizationProfile
        {
            idToken = result.idToken, authCode = result.authCode, username = result.username, email = result.email, clientId = result.clientId,
        };
        profile.SetPlatform(TrelvanLoginType.Apple);
        return profile;
    }

    private static void Answer<T>(TrelvanError? error, T? profile, string missingCode, Action<TrelvanError, T?> answer) where T : class
    {
        if (error?.IsOccurred() == true)
        {
            answer(error, null);
        }
        else if (profile == null)
        {
            Log.Error("The sign-in ended with neither an error nor a token.");
            answer(TrelvanError.Error(missingCode).SetUnderlyingError(TrelvanError.Error(missingCode)), null);
        }
        else
        {
            answer(TrelvanError.NoneError(), profile);
        }
    }
}
