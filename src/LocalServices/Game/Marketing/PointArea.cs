namespace Hushery.LocalServices;

/// <summary>Keeps the game's analytics points in a file, a line of JSON for each. One that is sent twice stands there twice.</summary>
internal sealed class PointArea(ServiceContext services) : ServiceArea(services)
{
    private const int MostBytes = 1 << 20;

    private readonly LineJournal? points =
        services.Options.DataFolder is { Length: > 0 } folder ? new(Path.Combine(folder, "events", "points.jsonl"), MostBytes) : null;

    internal override void Register(Routes routes) => routes.Game("POST", "api_log", Keep);

    private object? Keep(ServiceCall call)
    {
        points?.Append([ServiceJson.Write(call.Request.Parameters)]);
        return null;
    }
}
