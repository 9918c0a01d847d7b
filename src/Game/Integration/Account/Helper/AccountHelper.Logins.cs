using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

// Logging in with a credential that has been checked, or making an account for it.
public partial class AccountHelper
{
    private static TrelvanLoginScene Logins => Guideline.GetAccountLoginScene();

    public void LoginByGuest(OnLoginListener? listener) => Logins.GetGuestLoginScene().Login(LoginAnswer(listener));

    public void CreateAndLoginByGuest(OnLoginListener? listener) => Logins.GetGuestLoginScene().CreateAndLogin(LoginAnswer(listener));

    public void LoginByThirdAccount(TrelvanThirdPartyAuthorizationProfile credential, OnLoginListener? listener) =>
        Logins.GetThirdPartyAccountLoginScene().Login(credential, LoginAnswer(listener));

    public void CreateAndLoginByThirdAccount(TrelvanThirdPartyAuthorizationProfile credential, OnLoginListener? listener) =>
        Logins.GetThirdPartyAccountLoginScene().CreateAndLogin(credential, LoginAnswer(listener));

    public void LoginByTrelvanAccount(TrelvanAccountLoginContext context, OnLoginListener? listener) => context.Login(LoginAnswer(listener));

    public void CreateAndLoginByTrelvanAccount(TrelvanAccountLoginContext context, OnLoginListener? listener) =>
        context.CreateAndLogin(LoginAnswer(listener));

    public void LoginByApple(TrelvanAppleLoginContext context, OnLoginListener? listener) => context.Login(LoginAnswer(listener).Invoke);

    public void CreateAndLoginByApple(TrelvanAppleLoginContext context, OnLoginListener? listener) => context.CreateAndLogin(LoginAnswer(listener).Invoke);

    private static TrelvanAccountLoginDelegate LoginAnswer(OnLoginListener? listener) => (error, session) =>
    {
        if (error.IsNone())
            listener?.onLoginSuccess?.Invoke(session!);
        else
            listener?.onLoginFailed?.Invoke(error);
    };
}
