namespace Hushery.LocalServices;

/// <summary>The publisher's accounts and configuration, as tests and scenarios see and change them.</summary>
public sealed class PublisherServices
{
    private readonly AccountArea accounts;
    private readonly SignInArea signIn;

    internal PublisherServices(ServiceContext services)
    {
        accounts = services.Area<AccountArea>();
        signIn = services.Area<SignInArea>();
        Configuration = services.Area<ConfigurationArea>().Configuration;
    }

    public PublishedConfiguration Configuration { get; }

    /// <inheritdoc cref="AccountArea.Ids"/>
    public IReadOnlyList<string> Accounts => accounts.Ids;

    /// <summary>A sign-in token of the person with this name, who is made if need be.</summary>
    /// <param name="provider">One of the <see cref="Providers"/>.</param>
    /// <param name="password">For a new person who is to sign in on the sheet too.</param>
    public string TokenFor(string provider, string name, string? password = null) => signIn.TokenFor(provider, name, password);

    /// <inheritdoc cref="AccountArea.Ban"/>
    public void Ban(string accountId) => accounts.Ban(accountId);

    /// <inheritdoc cref="AccountArea.EndTokens"/>
    public void EndTokens(string accountId) => accounts.EndTokens(accountId);
}
