namespace Hushery.LocalServices;

/// <summary>Where the services keep what is not in the database. Without a data folder it lasts as long as the server.</summary>
internal sealed class ServiceFolder(string dataFolder) : IDisposable
{
    private readonly Lazy<string> temporary = new(() => Directory.CreateTempSubdirectory("services").FullName);

    /// <summary>The path of a folder in it, made if need be.</summary>
    public string Inner(string name) => Directory.CreateDirectory(Path.Combine(dataFolder == "" ? temporary.Value : dataFolder, name)).FullName;

    public void Dispose()
    {
        if (temporary.IsValueCreated && Directory.Exists(temporary.Value))
            Directory.Delete(temporary.Value, recursive: true);
    }
}
