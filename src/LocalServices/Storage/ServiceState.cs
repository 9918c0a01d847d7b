namespace Hushery.LocalServices;

/// <summary>All that outlives a run.</summary>
internal sealed class ServiceState
{
    public string MetaKey { get; init; } = Secrets.NewKey();

    /// <summary>Game id to signing key.</summary>
    public Dictionary<string, string> SecretKeys { get; init; } = [];

    public List<Account> Accounts { get; init; } = [];

    public List<Player> Players { get; init; } = [];

    public Account? AccountOfDevice(string device) =>
        device == "" ? null : Accounts.Find(account => account.Device == device);

    /// <summary>The guest account of the device, made when there is none.</summary>
    public Account OwnAccount(string device) => AccountOfDevice(device) ?? AddAccount(device);

    public Account AddAccount(string device)
    {
        var account = new Account { Id = Secrets.NewId(), Device = device };
        Accounts.Add(account);
        return account;
    }
}
