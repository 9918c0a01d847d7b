using Newtonsoft.Json;

namespace Hushery.LocalServices;

/// <summary>Guards the state and keeps it in one file that only its owner can read.</summary>
internal sealed class ServiceStore
{
    private readonly Lock gate = new();
    private readonly string path;
    private readonly ServiceState state;
    private string saved = "";

    /// <param name="folder">Nothing is written when it is empty.</param>
    public ServiceStore(string folder, Action<string> log)
    {
        path = folder == "" ? "" : Path.Combine(folder, "services.json");
        state = Load(log);
    }

    /// <summary>Reads or changes the state, alone. A change is on disk when this returns.</summary>
    public T Use<T>(Func<ServiceState, T> work)
    {
        lock (gate)
        {
            var result = work(state);
            Save();
            return result;
        }
    }

    private ServiceState Load(Action<string> log)
    {
        if (!File.Exists(path))
            return new ServiceState();
        try
        {
            saved = File.ReadAllText(path);
            return JsonConvert.DeserializeObject<ServiceState>(saved) ?? new ServiceState();
        }
        catch (JsonException)
        {
            var aside = path + ".damaged";
            File.Move(path, aside, overwrite: true);
            log($"The accounts of the local services could not be read. Begun anew; the old file is {aside}");
            return new ServiceState();
        }
    }

    private void Save()
    {
        if (path == "")
            return;
        var text = JsonConvert.SerializeObject(state, Formatting.Indented);
        if (text == saved)
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        // A file left by a broken write may have other rights.
        var beside = path + ".new";
        File.Delete(beside);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var writer = new StreamWriter(beside, options))
            writer.Write(text);
        File.Move(beside, path, overwrite: true);
        saved = text;
    }
}
