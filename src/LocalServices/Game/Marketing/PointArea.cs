namespace Hushery.LocalServices;

/// <summary>Keeps the game's analytics points in a file, a line of JSON for each. One that is sent twice stands there twice.</summary>
internal sealed class PointArea(ServiceContext services) : ServiceArea(services)
{
    internal override void Register(Routes routes) => routes.Game("POST", "api_log", Keep);

    private object? Keep(ServiceCall call)
    {
        if (Services.Options.DataFolder is { Length: > 0 } folder)
        {
            using var file = new StreamWriter(PrivateFile.Open(Path.Combine(folder, "events", "points.jsonl"), FileMode.Append));
            file.Write(ServiceJson.Write(call.Request.Parameters) + "\n");
        }
        return null;
    }
}
