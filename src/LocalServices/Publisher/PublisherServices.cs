namespace Hushery.LocalServices;

/// <summary>The publisher's accounts and configuration, as tests and scenarios see and change them.</summary>
public sealed class PublisherServices
{
    private readonly AccountArea accounts;

    internal PublisherServices(ServiceContext services)
    {
        accounts = services.Area<AccountArea>();
        Configuration = services.Area<ConfigurationArea>().Configuration;
    }

    public PublishedConfiguration Configuration { get; }

    /// <inheritdoc cref="AccountArea.Ids"/>
    public IReadOnlyList<string> Accounts => accounts.Ids;

    /// <inheritdoc cref="AccountArea.Ban"/>
    public void Ban(string accountId) => accounts.Ban(accountId);

    /// <inheritdoc cref="AccountArea.EndTokens"/>
    public void EndTokens(string accountId) => accounts.EndTokens(accountId);
}
