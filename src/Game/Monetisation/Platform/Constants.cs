/// <summary>Names and keys of the platform's services.</summary>
public static class Constants
{
    public const string UIRootPath = "RootCanvas", LAST_LOGIN_TYPE = "last_login_type";

    /// <summary>
    /// Read from the current settings at each call, so a value taken earlier does not follow a
    /// later change.
    /// </summary>
    public static string GoogleplayKey => AppSettings.Current.Platform.StoreLicenceKey;

    public static class TrelvanDefault
    {
        public static string GoogleplayToken => AppSettings.Current.Platform.StoreToken;
    }
}
