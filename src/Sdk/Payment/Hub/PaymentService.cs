/*
 * Asks the publisher's payment hub for product cards, purchase limits and Samsung order numbers.
 * Cards and limits go through one service client made in the constructor, while each Samsung order
 * gets a client of its own. Replies run through HubReplies before they reach the caller, except in
 * RequestLimitStateInternal, which passes the raw answer on. The public calls return at once with
 * no value; results come through the callbacks.
 */
using System.Globalization;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>
/// Both lists are null when the error has occurred; after a success both are there, though perhaps
/// empty.
/// </summary>
public delegate void PaymentItemsDelegate(TrelvanError error, List<TrelvanGameItem>? inAppItems, List<TrelvanGameItem>? subsItems);

public delegate void TrelvanPaymentLimitStateDelegate(TrelvanError error, List<TrelvanPaymentLimitStateResult>? limits);

/// <summary>
/// The order number is empty after a failure, so check the error first. Both extras are passed as
/// empty texts.
/// </summary>
public delegate void PaymentOrdersNoDelegate(TrelvanError error, string orderNumber, string extraA, string extraB);

/// <summary>The client of the publisher's payment hub: what is for sale, who may buy, and Samsung's order numbers.</summary>
public sealed class PaymentService
{
    private const string AndroidChannel = "android";
    private const int LimitTimeout = 5000, SlowTimeout = 15000;

    private readonly TrelvanConfiguration configuration;
    private readonly ILegacyServiceClient service;

    /// <summary>
    /// The retry choice holds for cards and limits; Samsung orders retry regardless of it.
    /// </summary>
    public PaymentService(TrelvanConfiguration configuration, bool shouldRetry = true)
    {
        this.configuration = configuration;
        service = CreateService(shouldRetry);
        // Added to the shared client alone, so the clients made for Samsung orders run without
        // this cache.
        service.AddHTTPInterceptor(new TextContentCacheInterceptor());
    }

    /// <summary>
    /// Looked up at each use, so headers carry the current device id, whereas a service client is
    /// handed the id of the moment it was created.
    /// </summary>
    private static string UDID => UDIDManager.SharedInstance().GetUDID() ?? "";

    /// <summary>
    /// The channels android and amazonmobile get 4000 here and 6000 for reading; any other channel
    /// gets 15000 for both.
    /// </summary>
    public static int ConnectTimeoutByLoadItems(string channel) => IsQuick(channel) ? 4000 : SlowTimeout;

    public static int ReadTimeoutByLoadItems(string channel) => IsQuick(channel) ? 6000 : SlowTimeout;

    public void LoadItems(string trelvanId, string channel, PaymentItemsDelegate? done) => service.GetRequest(
        "/pay/hub/get_card_list",
        new() { ["trelvanid"] = trelvanId, ["game_id"] = configuration.GameId, ["pay_method"] = channel },
        ConnectTimeoutByLoadItems(channel),
        ReadTimeoutByLoadItems(channel),
        new DeviceInfoHeaderDelegate(channel == AndroidChannel ? Platform.Android : Platform.IOS, true, UDID),
        (error, _, text) =>
        {
            // The outcome may differ from the incoming error: a reply that arrived well but was
            // refused or can't be read becomes an error here.
            var (outcome, inApp, subs) = HubReplies.Cards(error, text);
            done?.Invoke(outcome, inApp, subs);
        });

    /// <param name="gameId">Not sent.</param>
    /// <param name="useStandby">Not used: the service client finds a standby host by itself.</param>
    public void RequestLimitState(
        string trelvanId, string gameId, int pcId, bool isAntiAddictionEnabled, double antiAddictionAmount, bool useStandby,
        TrelvanPaymentLimitStateDelegate? done) =>
        RequestLimitStateInternal(trelvanId, gameId, pcId, isAntiAddictionEnabled, false, antiAddictionAmount, useStandby, (error, _, text) =>
        {
            var (outcome, limits) = HubReplies.Limits(error, text);
            done?.Invoke(outcome, limits);
        });

    /// <inheritdoc cref="RequestLimitState"/>
    public void RequestLimitStateInternal(
        string trelvanId, string gameId, int pcId, bool isAntiAddictionEnabled, bool hasTimeRange, double antiAddictionAmount, bool useStandby,
        GeneralRequestDelegate done)
    {
        // Numbers are written in the invariant culture, so an amount of 12.5 is sent as 12.5
        // whatever the device's language.
        var query = new Dictionary<string, string>
        {
            ["trelvanid"] = trelvanId,
            ["pc_id"] = pcId.ToString(CultureInfo.InvariantCulture),
            ["anti_addiction_enabled"] = isAntiAddictionEnabled ? "1" : "0",
            ["anti_addiction_pcq"] = antiAddictionAmount.ToString(CultureInfo.InvariantCulture),
        };
        // Left out of the query altogether without a time range, which is how RequestLimitState
        // calls this.
        if (hasTimeRange) query["anti_addiction_time_range"] = "month";
        // The callback gets the unparsed reply, so a direct caller must check the hub's code
        // itself, as HubReplies.Limits does.
        service.GetRequest("/pay/hub/get_user_limit", query, LimitTimeout, LimitTimeout, new DeviceInfoHeaderDelegate(Platform.Android, true, UDID), done);
    }

    /// <param name="charId">Sent only within the payload, like the server's.</param>
    public void GetSamsungOrdersSerialNumber(
        string trelvanId, string itemId, string? charId, int serverId, string payload, PaymentOrdersNoDelegate? done) =>
        CreateService(shouldRetry: true).PostRequest(
            "/pay/gateway/samsung/app/create",
            new() { ["game_id"] = configuration.GameId, ["trelvanid"] = trelvanId, ["item_id"] = itemId },
            new() { ["payload"] = payload },
            new DefaultRequestHeaders(UDID),
            (error, _, text) =>
            {
                // The number is null after any failure and is turned into an empty text to satisfy
                // the delegate.
                var (outcome, number) = HubReplies.OrderNumber(error, text);
                done?.Invoke(outcome, number ?? "", "", "");
            });

    /// <summary>
    /// Compares exactly, so a channel in other letter case counts as slow.
    /// </summary>
    private static bool IsQuick(string channel) => channel is AndroidChannel or "amazonmobile";

    /// <summary>
    /// Each call makes a new client, with the device id and keys as they are at that moment.
    /// </summary>
    private ILegacyServiceClient CreateService(bool shouldRetry) =>
        ServiceFactory.CreateService(true, configuration.GameId, configuration.SecretKey, UDID, shouldRetry);
}
