/*
 * Fetches a store's name, bundle id and web address for a game and, if given, one distributor. The
 * path is built from both, the reply is turned into a TrelvanDistributorAppStore, and the caller's
 * delegate, which may be null, gets the error and the store.
 */
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Modules.Rating;

/// <summary>Looks up the store of a game. It has a host of its own and knows nothing of the gateway.</summary>
internal sealed class AppRatingService(TrelvanConfiguration configuration) : SimpleServiceClient(configuration, isUseAPIGateway: false)
{
    private static readonly ServiceErrorCodes Codes = new("310101", "310102", "310103", "310107") { Unreadable = ("310102", -1) };

    public void RequestDistributorAppStore(string gid, string? distributor, TrelvanGetDistributorAppStoreResultDelegate? answer) =>
        Get(ApiPath(gid, distributor), null, new LanguageHeaders(),
            new ServiceResultListener<TrelvanDistributorAppStore>(Codes, ReadStore, (error, store) => answer?.Invoke(error, store)));

    protected override string BaseURL() => new FamilyURLMatcher(new(configuration), SdkSettings.Current.DistributionHost).URLWithURI("/appdist");

    protected override string APIVersion() => "1.0";

    /// <summary>
    /// Game "42" gives "/42", and with distributor "a b" it gives "/42/a%20b". The distributor is
    /// escaped so that a slash in it can't add a path segment.
    /// </summary>
    private static string ApiPath(string gid, string? distributor) =>
        gid.Length == 0 ? "" : string.IsNullOrEmpty(distributor) ? $"/{gid}" : $"/{gid}/{Uri.EscapeDataString(distributor)}";

    /// <summary>
    /// A field absent from the store object becomes null instead of failing the read.
    /// </summary>
    private TrelvanDistributorAppStore ReadStore(JObject reply)
    {
        var store = reply.Member("data").Member("store");
        return new(configuration) { Name = (string?)store["name"], BundleId = (string?)store["bundle_id"], WebURL = (string?)store["web_url"] };
    }

    private sealed class LanguageHeaders : HTTPRequestHeadersDelegate
    {
        /// <summary>
        /// The headers are copied first, so the language is added to this request's own dictionary.
        /// The indexer replaces an entry of the same name, where Add would throw.
        /// </summary>
        public Dictionary<string, string> GetHeaders() => new(DeviceHeaders.GetHeaders()) { ["Accept-Language"] = Device.Language.ToString() };
    }
}
