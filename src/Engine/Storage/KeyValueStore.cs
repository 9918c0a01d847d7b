namespace Hushery.Engine;

/// <summary>
/// Small settings and counters under text keys. Reads never touch the disk; a write is on disk within a second.
/// Without <see cref="Open"/> everything stays in memory. Any thread.
/// </summary>
public static class KeyValueStore
{
    private const int SaveDelay = 400, RetryDelay = 5000;

    private static readonly Lock gate = new();
    // Held while the disk is written, so that readers needn't wait for it.
    private static readonly Lock saving = new();
    private static readonly Dictionary<string, object> values = [];
    private static readonly Timer timer = new(_ => Flush());
    private static Dictionary<string, object?> unsaved = [];
    private static StoreFile? file;
    private static Protection? protection;
    private static DeviceIdFile? deviceIds;
    private static string? folder;

    private static DeviceIdFile? Copies => folder == null ? null : deviceIds ??= new DeviceIdFile(folder);

    static KeyValueStore() => ProcessState.Register(Close);

    /// <summary>Reads the store in this folder, which takes the place of what was there before.</summary>
    public static void Open(string folder)
    {
        Close();
        lock (saving)
            lock (gate)
            {
                KeyValueStore.folder = folder;
                try
                {
                    file = StoreFile.Open(folder, values);
                }
                catch (Exception e)
                {
                    values.Clear();
                    Log.Error($"No store can be opened in {folder}; nothing will be remembered after this run: {e.Message}");
                }
            }
    }

    public static string GetText(string key, string fallback = "") => Get(key) as string ?? fallback;

    public static void SetText(string key, string value) => Set(key, value);

    public static int GetInt(string key, int fallback = 0) => Get(key) as int? ?? fallback;

    public static void SetInt(string key, int value) => Set(key, value);

    /// <summary>A text that only this user on this installation can read back.</summary>
    public static string GetProtected(string key, string fallback = "") =>
        Get(key) is string closed ? Keys().Open(closed) : fallback;

    // What passing keys have closed must not take the place of a value that the next run can open again.
    public static void SetProtected(string key, string value) => Set(key, Keys().Close(value), isSaved: Keys().AreLasting);

    /// <summary>
    /// An id of this device, made by the first call and on disk when that returns. It also lies in a small file of its own,
    /// and either copy restores the other: a guest's account can't be reached without it.
    /// </summary>
    public static string GetDeviceId(string key, Func<string> make)
    {
        lock (saving)
        {
            var id = GetTextOrCopy(key) is { Length: > 0 } known ? known : make();
            if (GetText(key) != id)
            {
                SetText(key, id);
                Flush();
            }
            KeepCopy(key);
            return id;
        }
    }

    /// <summary>Puts a text into the file of the device's ids, too, where it outlives a lost store.</summary>
    public static void KeepCopy(string key)
    {
        lock (saving)
            Copies?.Keep(key, GetText(key));
    }

    /// <summary>The copy counts only where the store has nothing.</summary>
    public static string GetTextOrCopy(string key)
    {
        lock (saving)
            return GetText(key) is { Length: > 0 } text ? text : Copies?.Find(key) ?? "";
    }

    public static bool Has(string key) => Get(key) != null;

    public static void Delete(string key) => Set(key, null);

    /// <summary>
    /// Writes what is not on disk yet, inside the call. False when that failed, or when the store could not be opened.
    /// A store that was never meant to have a file has nothing to write.
    /// </summary>
    public static bool Flush()
    {
        lock (saving)
        {
            Dictionary<string, object?> changes;
            lock (gate)
            {
                if (file == null || unsaved.Count == 0)
                    return file != null || folder == null;
                changes = unsaved;
                unsaved = [];
            }
            try
            {
                file.Save(changes);
                return true;
            }
            catch (Exception e)
            {
                Log.Error("The store can't be written; it will be tried again: " + e.Message);
                lock (gate)
                {
                    foreach (var (key, value) in changes)
                        unsaved.TryAdd(key, value);
                }
                timer.Change(RetryDelay, Timeout.Infinite);
                return false;
            }
        }
    }

    /// <summary>Closes the store as a killed process does: what is not on disk yet is lost.</summary>
    public static void Abandon()
    {
        lock (saving)
            lock (gate)
            {
                file?.Dispose();
                (file, protection, deviceIds, folder) = (null, null, null, null);
                values.Clear();
                unsaved.Clear();
            }
    }

    private static object? Get(string key)
    {
        lock (gate)
            return values.GetValueOrDefault(key);
    }

    private static void Set(string key, object? value, bool isSaved = true)
    {
        lock (gate)
        {
            if (Equals(values.GetValueOrDefault(key), value))
                return;
            if (value == null)
                values.Remove(key);
            else
                values[key] = value;
            if (file == null || !isSaved)
                return;
            if (unsaved.Count == 0)
                timer.Change(SaveDelay, Timeout.Infinite);
            unsaved[key] = value;
        }
    }

    private static Protection Keys()
    {
        lock (gate)
            return protection ??= new Protection(folder == null ? null : Path.Combine(folder, "keys"));
    }

    private static void Close()
    {
        Flush();
        Abandon();
    }
}
