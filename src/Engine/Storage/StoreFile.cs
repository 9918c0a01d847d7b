using Microsoft.Data.Sqlite;

namespace Hushery.Engine;

/// <summary>The file behind the key-value store. Reads everything once, then only takes changes.</summary>
internal sealed class StoreFile : IDisposable
{
    private const string FileName = "store.db";

    private readonly SqliteConnection connection;

    private StoreFile(string path)
    {
        // Pooled connections would keep a damaged file open while it is moved aside.
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        connection.Open();
        try
        {
            Run("CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Opens the store and fills <paramref name="values"/>. A damaged one is moved aside and a new one begun.</summary>
    public static StoreFile Open(string folder, Dictionary<string, object> values)
    {
        Files.CreateFolder(folder);
        var path = Path.Combine(folder, FileName);
        try
        {
            return OpenAndRead(path, values);
        }
        catch (SqliteException e) when (IsDamage(e.SqliteErrorCode))
        {
            var aside = $"damaged-{DateTime.UtcNow:yyyyMMdd-HHmmssfff}-";
            // Its journal has to go along, or the new store would be "repaired" with it.
            foreach (var file in Directory.GetFiles(folder, FileName + "*"))
                File.Move(file, Path.Combine(folder, aside + Path.GetFileName(file)));
            Log.Error($"{path} is damaged ({e.Message}). It was kept as {aside}{FileName} and a new one begun.");
            return OpenAndRead(path, values);
        }
    }

    public void Save(Dictionary<string, object?> changes)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var (key, value) in changes)
        {
            if (value == null)
                Run("DELETE FROM entries WHERE key = $key", ("$key", key));
            else
                Run("INSERT OR REPLACE INTO entries VALUES ($key, $value)", ("$key", key), ("$value", value));
        }
        transaction.Commit();
    }

    public void Dispose() => connection.Dispose();

    private static StoreFile OpenAndRead(string path, Dictionary<string, object> values)
    {
        values.Clear();
        var file = new StoreFile(path);
        try
        {
            using var command = file.connection.CreateCommand();
            command.CommandText = "SELECT key, value FROM entries";
            using var row = command.ExecuteReader();
            while (row.Read())
                values[row.GetString(0)] = row.GetValue(1) is long number ? (int)number : $"{row.GetValue(1)}";
            return file;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    // A wrong table layout, a broken page, no database at all. Full disks and locks are no damage.
    private static bool IsDamage(int code) => code is 1 or 11 or 26;

    private void Run(string sql, params ReadOnlySpan<(string Name, object Value)> parameters)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in parameters)
            command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }
}
