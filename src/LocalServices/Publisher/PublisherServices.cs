using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>Accounts, tokens and the published configuration.</summary>
public sealed class PublisherServices
{
    public PublishedConfiguration Configuration { get; } = new();

    /// <summary>Ids of all accounts, oldest first.</summary>
    public IReadOnlyList<string> Accounts => throw new NotImplementedException();

    public void Ban(string accountId) => throw new NotImplementedException();

    /// <summary>Makes every access token of the account unknown.</summary>
    public void EndTokens(string accountId) => throw new NotImplementedException();
}
