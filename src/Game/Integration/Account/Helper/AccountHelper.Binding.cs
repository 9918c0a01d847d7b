using Trelvan.SDK.Modules.Account;

namespace Helper.Account;

// Binding a credential to the signed-in account. After a success the profile is loaded anew.
public partial class AccountHelper
{
    private static TrelvanBindScene Bindings => Guideline.GetAccountBindScene();

    public void BindByGoogleAccount(string token, TrelvanGoogleAccountTokenType tokenType, OnBindListener? listener, OnLoadUserListener? userListener) =>
        Bind(Google(token, tokenType), listener, userListener);

    public void BindByFacebookAccount(string token, OnBindListener? listener, OnLoadUserListener? userListener) =>
        Bind(Facebook(token), listener, userListener);

    public void BindByGameCenter(string token, OnBindListener? listener, OnLoadUserListener? userListener) => Bind(GameCenter(token), listener, userListener);

    public void BindByTrelvanAccount(OnBindListener? listener, OnLoadUserListener? userListener) =>
        Bindings.GetTrelvanAccountBindingScene().SetBehavior(TrelvanAccountLoginBehavior.Browser).Bind(BindAnswer(listener, userListener).Invoke);

    public void BindByApple(OnBindListener? listener, OnLoadUserListener? userListener) =>
        Bindings.GetAppleBindingScene().Bind(BindAnswer(listener, userListener).Invoke);

    private void Bind(TrelvanThirdPartyAuthorizationProfile credential, OnBindListener? listener, OnLoadUserListener? userListener) =>
        Bindings.GetThirdPartyAccountBindingScene().Bind(credential, BindAnswer(listener, userListener));

    private TrelvanThirdPartyAccountBindDelegate BindAnswer(OnBindListener? listener, OnLoadUserListener? userListener) => (error, holder) =>
    {
        if (error.IsNone())
        {
            listener?.onBindSuccess?.Invoke();
            LoadUser(userListener);
        }
        else if (string.IsNullOrEmpty(holder))
        {
            listener?.onBindFailed?.Invoke(error);
        }
        else
        {
            listener?.onBoundTrelvanID?.Invoke(holder);
        }
    };
}
