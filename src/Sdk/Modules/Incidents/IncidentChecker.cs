using Hushery.Engine;

namespace Trelvan.SDK.Modules.Incidents;

public interface IIncidentChecker
{
    bool CanReadFile(string path);
}

/// <summary>Asks the platform whether the app may attach a file to a report.</summary>
public static class IncidentChecker
{
    private static readonly ProcessWide<IIncidentChecker?> platform = new(() => new DesktopChecker());

    public static IIncidentChecker? Platform { get => platform.Value; set => platform.Value = value; }

    public static bool CanReadFile(string? path) => !string.IsNullOrEmpty(path) && Platform?.CanReadFile(path) == true;

    // A desktop program may try any file of its user.
    private sealed class DesktopChecker : IIncidentChecker
    {
        public bool CanReadFile(string path) => File.Exists(path);
    }
}
