namespace Hushery.Engine;

/// <summary>The program's folders, absolute and without a separator at the end. All exist.</summary>
public static class Folders
{
    // Until the program names its folders nothing may land among the user's own files.
    private static readonly string passing = Path.Combine(Path.GetTempPath(), "hushery-" + Environment.ProcessId);

    static Folders()
    {
        Reset();
        ProcessState.Register(Reset);
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (Directory.Exists(passing))
                Directory.Delete(passing, recursive: true);
        };
    }

    /// <summary>What the app keeps for the user.</summary>
    public static string PersistentData { get; private set; } = "";

    public static string ApplicationData { get; private set; } = "";

    /// <summary>What can be fetched or made anew.</summary>
    public static string Cache { get; private set; } = "";

    /// <summary>What came with the program. Read only.</summary>
    public static string Content { get; private set; } = "";

    /// <summary>The usual place of this user's data on this system.</summary>
    public static string DefaultUserRoot =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Hushery");

    public static void Use(string userRoot, string contentRoot)
    {
        PersistentData = Make(userRoot, "persistent");
        ApplicationData = Make(userRoot, "data");
        Cache = Make(userRoot, "cache");
        Content = Path.GetFullPath(contentRoot);
    }

    private static void Reset() => Use(passing, Path.Combine(AppContext.BaseDirectory, "content"));

    private static string Make(string root, string name) =>
        Directory.CreateDirectory(Path.GetFullPath(Path.Combine(root, name))).FullName;
}
