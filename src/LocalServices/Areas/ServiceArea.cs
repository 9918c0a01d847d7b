using System.Data;

namespace Hushery.LocalServices;

/// <summary>
/// One field of the services' work, with tables and calls of its own. <see cref="AreaList"/> names them all. Public members
/// are for tests and scenarios and enter the store themselves; internal ones are for other areas, inside a call.
/// </summary>
public abstract class ServiceArea
{
    private protected ServiceArea(ServiceContext services) => Services = services;

    /// <summary>"CREATE ... IF NOT EXISTS" statements, each ended by a semicolon.</summary>
    internal virtual string Tables => "";

    private protected ServiceContext Services { get; }

    private protected ServiceStore Store => Services.Store;

    /// <summary>The database, inside the running transaction.</summary>
    private protected IDbConnection Db => Store.Connection;

    /// <summary>Unix seconds, the same all through a transaction.</summary>
    private protected long Now => Store.Time.ToUnixTimeSeconds();

    /// <summary>UTC days since 1970.</summary>
    private protected long Today => Now / TimeSpan.SecondsPerDay;

    internal virtual void Register(Routes routes)
    {
    }

    /// <summary>Runs once, in a transaction of its own, before the first request is answered.</summary>
    internal virtual void Start()
    {
    }

    private protected T Area<T>()
        where T : ServiceArea => Services.Area<T>();
}
