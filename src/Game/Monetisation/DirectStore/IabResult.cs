/// <summary>How the store says that a purchase ended.</summary>
public class IabResult
{
    /// <summary>
    /// Billing codes run from 0 up and helper codes from -1000 down, so one response field can
    /// carry either kind.
    /// </summary>
    public const int BILLING_RESPONSE_RESULT_OK = 0;
    public const int BILLING_RESPONSE_RESULT_USER_CANCELED = 1;
    public const int BILLING_RESPONSE_RESULT_SERVICE_UNAVAILABLE = 2;
    public const int BILLING_RESPONSE_RESULT_BILLING_UNAVAILABLE = 3;
    public const int BILLING_RESPONSE_RESULT_ITEM_UNAVAILABLE = 4;
    public const int BILLING_RESPONSE_RESULT_DEVELOPER_ERROR = 5;
    public const int BILLING_RESPONSE_RESULT_ERROR = 6;
    public const int BILLING_RESPONSE_RESULT_ITEM_ALREADY_OWNED = 7;
    public const int BILLING_RESPONSE_RESULT_ITEM_NOT_OWNED = 8;

    /// <summary>
    /// A boundary as well as a code: getResponseDesc treats it like 0, and Words tests lower
    /// numbers against it.
    /// </summary>
    public const int IABHELPER_ERROR_BASE = -1000;
    public const int IABHELPER_REMOTE_EXCEPTION = -1001;
    public const int IABHELPER_BAD_RESPONSE = -1002;
    public const int IABHELPER_VERIFICATION_FAILED = -1003;
    public const int IABHELPER_SEND_INTENT_FAILED = -1004;
    /// <summary>
    /// StoreAnswer.IsCancelled compares the response with this value, so it decides which answers
    /// count as cancelled.
    /// </summary>
    public const int IABHELPER_USER_CANCELLED = -1005;
    public const int IABHELPER_UNKNOWN_PURCHASE_RESPONSE = -1006;
    public const int IABHELPER_MISSING_TOKEN = -1007;
    public const int IABHELPER_UNKNOWN_ERROR = -1008;
    public const int IABHELPER_SUBSCRIPTIONS_NOT_AVAILABLE = -1009;
    public const int IABHELPER_INVALID_CONSUMPTION = -1010;
    public const int IABHELPER_SUBSCRIPTION_UPDATE_NOT_AVAILABLE = -1011;

    /// <summary>
    /// Starts at 0, the same number as BILLING_RESPONSE_RESULT_OK, so a 0 alone does not prove that
    /// a code was set.
    /// </summary>
    public int response;
    public string? message;
    public string? other;

    /// <summary>
    /// Puts the number before its words: 7 gives "7:Item Already Owned". Both 0 and -1000 give
    /// "0:OK", so the text does not show which of them it was.
    /// </summary>
    public static string getResponseDesc(int code) => code is BILLING_RESPONSE_RESULT_OK or IABHELPER_ERROR_BASE ? "0:OK" : $"{code}:{Words(code)}";

    /// <summary>
    /// The named codes stand before the range, which takes the rest below -1000: -1003 finds its
    /// own words, while -1012 gets "Unknown IAB Helper Error". Other numbers, such as 9 or -5, end
    /// at "Unknown".
    /// </summary>
    private static string Words(int code) => code switch
    {
        BILLING_RESPONSE_RESULT_USER_CANCELED => "User Canceled",
        BILLING_RESPONSE_RESULT_BILLING_UNAVAILABLE => "Billing Unavailable",
        BILLING_RESPONSE_RESULT_ITEM_UNAVAILABLE => "Item unavailable",
        BILLING_RESPONSE_RESULT_DEVELOPER_ERROR => "Developer Error",
        BILLING_RESPONSE_RESULT_ERROR => "Error",
        BILLING_RESPONSE_RESULT_ITEM_ALREADY_OWNED => "Item Already Owned",
        BILLING_RESPONSE_RESULT_ITEM_NOT_OWNED => "Item not owned",
        IABHELPER_REMOTE_EXCEPTION => "Remote exception during initialization",
        IABHELPER_BAD_RESPONSE => "Bad response received",
        IABHELPER_VERIFICATION_FAILED => "Purchase signature verification failed",
        IABHELPER_SEND_INTENT_FAILED => "Send intent failed",
        IABHELPER_USER_CANCELLED => "User cancelled",
        IABHELPER_UNKNOWN_PURCHASE_RESPONSE => "Unknown purchase response",
        IABHELPER_MISSING_TOKEN => "Missing token",
        IABHELPER_UNKNOWN_ERROR => "Unknown error",
        IABHELPER_SUBSCRIPTIONS_NOT_AVAILABLE => "Subscriptions not available",
        IABHELPER_INVALID_CONSUMPTION => "Invalid consumption attempt",
        < IABHELPER_ERROR_BASE => "Unknown IAB Helper Error",
        _ => "Unknown",
    };
}
