using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>Accounts, tokens and the published configuration.</summary>
public sealed class PublisherServices
{
    private readonly ServiceStore store;
    private readonly ServiceClock clock;
    private readonly bool listsAskingDevice;

    internal PublisherServices(ServiceStore store, ServiceClock clock, Scenario? scenario)
    {
        this.store = store;
        this.clock = clock;
        listsAskingDevice = scenario?.ListsAskingDevice ?? false;
        scenario?.Configure?.Invoke(Configuration.Body, clock.Now);
        Configuration.Text = scenario?.ConfigurationText;
    }

    public PublishedConfiguration Configuration { get; } = new();

    /// <summary>Ids of all accounts, oldest first.</summary>
    public IReadOnlyList<string> Accounts =>
        store.Use(state => state.Accounts.Select(account => account.Id).ToArray());

    /// <summary>Refuses the account's logins and tokens from now on.</summary>
    public void Ban(string accountId) => store.Use(state => Account(state, accountId).IsBanned = true);

    /// <summary>Makes every access token of the account unknown.</summary>
    public void EndTokens(string accountId) =>
        store.Use(state =>
        {
            Account(state, accountId).Tokens.Clear();
            return true;
        });

    internal static ServiceReply Envelope(ServiceResult result)
    {
        var envelope = new JObject { ["error"] = new JObject { ["code"] = result.Code } };
        if (result.Data != null)
            envelope["data"] = result.Data;
        return ServiceReply.Json(envelope);
    }

    internal ServiceReply Answer(RecordedRequest request)
    {
        if (request.Path.StartsWith("/appconf/", StringComparison.Ordinal))
            return PublishConfiguration(request);

        return CheckSignature(request) switch
        {
            SignatureResult.Wrong => Refusal(1),
            SignatureResult.WrongTime => Refusal(80000001),
            _ => Envelope(store.Use(state =>
                new AccountRequest(request, state, clock.Now.ToUnixTimeSeconds()).Answer())),
        };
    }

    private static Account Account(ServiceState state, string id) =>
        state.Accounts.Find(account => account.Id == id) ?? throw new ArgumentException($"There is no account {id}.");

    private static ServiceReply Refusal(int code) =>
        ServiceReply.Json(new JObject { ["type"] = "api_gateway", ["code"] = code }, status: 401);

    private SignatureResult CheckSignature(RecordedRequest request)
    {
        var isLegacy = request.Path.StartsWith("/client/", StringComparison.Ordinal)
            || request.Path.StartsWith("/api/", StringComparison.Ordinal);
        return isLegacy
            ? RequestSignature.CheckLegacy(request, SecretKey)
            : RequestSignature.CheckGateway(request, SecretKey, clock.Now);
    }

    private string? SecretKey(string gameId) => store.Use(state => state.SecretKeys.GetValueOrDefault(gameId));

    private ServiceReply PublishConfiguration(RecordedRequest request)
    {
        var device = request.Header("Trelvan-UDID");
        var (metaKey, listed) = store.Use(state =>
            (state.MetaKey, listsAskingDevice && device != "" ? state.OwnAccount(device).Id : null));
        var text = Configuration.Write(metaKey, listed);
        var tag = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
        var facts = ("X-TRELVAN", $"1,42,2026-01-01 00:00:00,21,local;t={clock.Now.ToUnixTimeSeconds()};ip=2130706433");

        const string contentType = "application/json";
        return request.Header("X-If-None-Match") == tag
            ? ServiceReply.Text("", contentType) with { Headers = [facts, ("X-Status", "304")] }
            : ServiceReply.Text(text, contentType) with { Headers = [facts, ("X-ETag", tag)] };
    }
}
