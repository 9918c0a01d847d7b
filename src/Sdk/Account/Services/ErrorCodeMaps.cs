namespace Trelvan.SDK.Modules.Account;

/// <summary>What a failed transfer is called in each account operation.</summary>
public static class ErrorCodeMaps
{
    public static readonly IReadOnlyDictionary<string, string> GUEST_LOGIN_CODE_MAP = Map("110202", "110203");
    public static readonly IReadOnlyDictionary<string, string> THIRD_PARTY_ACCOUNT_LOGIN_CODE_MAP = Map("110402", "110403");
    public static readonly IReadOnlyDictionary<string, string> CHECK_THIRDPARTY_ACCOUNT_BIND_STATE_CODE_MAP = Map("110502", "110503");
    public static readonly IReadOnlyDictionary<string, string> CHECK_DEVICE_BIND_STATE_CODE_MAP = Map("110602", "110603");
    public static readonly IReadOnlyDictionary<string, string> CREATE_AND_LOGIN_WITH_DEVICE_CODE_MAP = Map("110902", "110903");
    public static readonly IReadOnlyDictionary<string, string> CREATE_AND_LOGIN_WITH_THIRDPARTY_CODE_MAP = Map("111202", "111203");
    // Cases 02 and 03 of this one belong to phone numbers.
    public static readonly IReadOnlyDictionary<string, string> BIND_THIRDPARTY_ACCOUNT_CODE_MAP = Map("111407", "111408");
    public static readonly IReadOnlyDictionary<string, string> REQUEST_BINDING_PROFILE_CODE_MAP = Map("111502", "111503");
    public static readonly IReadOnlyDictionary<string, string> REQUEST_VERIFY_ACCESSTOKEN_CODE_MAP = Map("111902", "111903");
    public static readonly IReadOnlyDictionary<string, string> REQUEST_SSOTOKEN_CODE_MAP = Map("115102", "115103");

    private static Dictionary<string, string> Map(string notReached, string badStatus) =>
        new() { ["3000"] = notReached, ["4000"] = notReached, ["6000"] = badStatus };
}
