namespace Hushery.Engine;

/// <summary>The program's folders, absolute and without a separator at the end. All exist.</summary>
public static class Folders
{
    // For tests and tools that name no folder: nothing of theirs may land among the user's own files. Made at the first use, which the client never comes to.
    private static readonly Lazy<string> passing = new(MakePassing);

    private static Lazy<UserFolders> user = null!;

    static Folders()
    {
        Reset();
        ProcessState.Register(Reset);
    }

    /// <summary>What the app keeps for the user.</summary>
    public static string PersistentData => user.Value.PersistentData;

    public static string ApplicationData => user.Value.ApplicationData;

    /// <summary>What can be fetched or made anew.</summary>
    public static string Cache => user.Value.Cache;

    /// <summary>What came with the program. Read only.</summary>
    public static string Content { get; private set; } = "";

    /// <summary>The usual place of this user's data on this system.</summary>
    public static string DefaultUserRoot =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Hushery");

    public static void Use(string userRoot, string contentRoot)
    {
        user = new(new UserFolders(userRoot));
        UseContent(contentRoot);
    }

    public static void UseContent(string root) => Content = Path.GetFullPath(root);

    private static void Reset()
    {
        user = new(() => new UserFolders(passing.Value));
        UseContent(Path.Combine(AppContext.BaseDirectory, "content"));
    }

    private static string MakePassing()
    {
        var folder = Directory.CreateTempSubdirectory("hushery-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        };
        return folder;
    }

    private sealed class UserFolders(string root)
    {
        public string PersistentData { get; } = Make(root, "persistent");
        public string ApplicationData { get; } = Make(root, "data");
        public string Cache { get; } = Make(root, "cache");

        private static string Make(string root, string name) => Directory.CreateDirectory(Path.GetFullPath(Path.Combine(root, name))).FullName;
    }
}
