namespace Trelvan.SDK.Modules.Payment;

/// <summary>The codes of the payment module's errors.</summary>
public static class PaymentErrors
{
    public const string CardsFailed = "120101", CardsUnreachable = "120102", CardsUnreadable = "120103", CardsRefused = "120104";
    public const string NoAccount = "120105", OnlyCachedProducts = "120106";

    public const string StoreUnavailable = "120303";

    /// <summary>The same product is being bought; with a cause, the store's flow could not be started.</summary>
    public const string NotStarted = "120304";
    public const string AlreadySubscribed = "120305", StoreFailed = "120307", GatewayFailed = "120308", Canceled = "120309";
    public const string Destroyed = "120312", SubscriptionCheckFailed = "120313", NoOrderNumber = "120314";
    public const string RestrictionCheckFailed = "120315", Restricted = "120316";

    /// <summary>The gateway's code for a subscription order that it already has.</summary>
    public const string CommittedBefore = "120413";

    public const string RepaymentNotStarted = "121001", RepaymentGatewayFailed = "121002", RepaymentFailed = "121003", RepaymentCanceled = "121004";

    public const string Unreadable = "100001";

    /// <summary>Situations.</summary>
    internal const string Client = "10", Server = "20", Transport = "32";
}
