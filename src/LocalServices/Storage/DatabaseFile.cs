using Microsoft.Data.Sqlite;

namespace Hushery.LocalServices;

/// <summary>Opens the services' database, which only its owner can read.</summary>
internal static class DatabaseFile
{
    private const string FileName = "services.db";
    private const int BrokenPage = 11, NoDatabase = 26;
    private const int SecondsToWaitForALock = 1;

    /// <summary>A damaged file is moved aside and a new one begun. A lock or a full disk is no damage, and raises.</summary>
    /// <param name="folder">When it is empty, the database is in memory.</param>
    public static SqliteConnection Open(string folder, string tables, Action<string> log)
    {
        if (folder == "")
            return Connect(":memory:", tables);

        var path = Path.Combine(folder, FileName);
        try
        {
            return Connect(Create(path), tables);
        }
        catch (SqliteException failure) when (failure.SqliteErrorCode is BrokenPage or NoDatabase)
        {
            var aside = $"damaged-{DateTime.UtcNow:yyyyMMdd-HHmmssfff}-";
            // Its journal has to go along, or the new database would be "repaired" with it.
            foreach (var file in Directory.GetFiles(folder, FileName + "*"))
                File.Move(file, Path.Combine(folder, aside + Path.GetFileName(file)));
            log($"Local services: {path} is damaged. It was kept as {aside}{FileName} and a new one begun.");
            return Connect(Create(path), tables);
        }
    }

    // The journals take their rights from this file.
    private static string Create(string path)
    {
        if (!File.Exists(path))
            PrivateFile.Open(path, FileMode.CreateNew).Dispose();
        return path;
    }

    private static SqliteConnection Connect(string source, string tables)
    {
        // A pooled connection would keep a damaged file open while it is moved aside.
        var settings = new SqliteConnectionStringBuilder
        {
            DataSource = source,
            Pooling = false,
            ForeignKeys = true,
            DefaultTimeout = SecondsToWaitForALock,
        };
        var connection = new SqliteConnection(settings.ToString());
        try
        {
            connection.Open();
            if (connection.Run("PRAGMA quick_check(1)") is not "ok")
                throw new SqliteException("The database fails its own check.", BrokenPage);
            connection.Run("PRAGMA journal_mode = WAL");
            connection.Run($"PRAGMA synchronous = FULL; BEGIN; {tables} COMMIT;");
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }
}
