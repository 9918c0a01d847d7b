using System.Globalization;
using System.Text.RegularExpressions;
using Hushery.Engine;

public enum enThreadCount
{
    AutomaticHighLoad = -2,
    AutomaticLowLoad = -1,
    None,
    One,
    Two,
    Three,
    Four,
    Five,
    Six,
    Seven,
    Eight,
}

/// <summary>Facts of the build and the device. The thread of its first use counts as the main thread.</summary>
[HotPatchable]
public static partial class GameUtility
{
    public const string Platform = "android";
    public const string OS = "Android";
    public const string ChannelID = "Corvane";

    private static readonly string[] Units = ["B", "KB", "MB", "GB", "TB", "PB"];

    public static string version = "1.5.7";
    public static int buildNum = 85;
    public static int resVersion = 1;
    public static bool useServerData = true;
    public static bool LoginSuccFlag;

    /// <summary>Seconds from the program's start to the creation of its managers.</summary>
    public static float LoginConsumeTime;

    private static string writablePath = "", readonlyPath = "";
    private static int mainThread;
    private static float aspectRatio = -1;

    static GameUtility()
    {
        Init();
        ProcessState.Register(Clear);
    }

    /// <summary>Ends in "/", like the next.</summary>
    public static string WritablePath
    {
        get => Fixed(ref writablePath);
        set => Fixed(ref writablePath) = value;
    }

    public static string ReadonlyPath
    {
        get => Fixed(ref readonlyPath);
        set => Fixed(ref readonlyPath) = value;
    }

    public static int mainThreadID
    {
        get => Fixed(ref mainThread);
        set => Fixed(ref mainThread) = value;
    }

    public static bool isEditorMode { get; set; }
    public static bool isDebugMode => false;
    public static bool IsMainThread => Environment.CurrentManagedThreadId == mainThreadID;

    public static void OnGameStartUp() => Init();

    public static void Init()
    {
        if (readonlyPath.Length > 0)
            return;

        readonlyPath = Folders.Content + "/";
        writablePath = GetPath(Folders.ApplicationData + "/.data/");
        mainThread = Environment.CurrentManagedThreadId;
    }

    /// <summary>The same path, with its folders made.</summary>
    public static string GetPath(string path)
    {
        Files.CreateFolder(path);
        return path;
    }

    /// <summary>Each run of backslashes, and each of slashes, becomes one slash.</summary>
    public static string NormalizerDir(string dir) => SeparatorRuns().Replace(dir, "/");

    public static void GetDebugState(out bool bEnable) => bEnable = true;

    public static string FormatBytes(long size)
    {
        var value = Math.Abs((double)size);
        var unit = 0;
        for (; value >= 1024 && unit < Units.Length - 1; unit++)
            value /= 1024;
        return string.Create(CultureInfo.InvariantCulture, $"{(size < 0 ? "-" : "")}{value:F2}{Units[unit]}");
    }

    public static void _SetActive(SceneObject? obj, bool bActive) => obj.SetActiveEx(bActive);

    public static int CalculateThreadCount(enThreadCount count)
    {
        if (count is not (enThreadCount.AutomaticLowLoad or enThreadCount.AutomaticHighLoad))
            return (int)count;

        var cores = Math.Max(Device.Facts.ProcessorCount, 1);
        var memory = Device.Facts.MemoryMegabytes;
        if (memory <= 0)
            memory = 1024;

        if (cores < 2 || memory <= 512)
            return 0;

        var threads = count == enThreadCount.AutomaticHighLoad ? cores : Math.Min(cores / 2, 6);
        return memory <= 1024 ? Math.Min(threads, 2) : threads;
    }

    /// <summary>A picture of what the camera shows, for the caller to keep.</summary>
    public static Texture Snapshoot(Camera camera, int w, int h)
    {
        var picture = new Texture(w, h);
        var target = RenderTexture.Temporary(w, h);
        var own = camera.Target;
        var active = RenderTexture.Active;
        try
        {
            camera.Target = target;
            camera.Render();
            RenderTexture.Active = target;
            picture.ReadPixels(new Rect(0, 0, w, h), 0, 0);
            picture.Apply();
            return picture;
        }
        finally
        {
            camera.Target = own;
            RenderTexture.Active = active;
            target.Release();
        }
    }

    /// <summary>Empty on purpose: the script layer puts its own body here.</summary>
    public static void SetGameViewScale() { }

    /// <summary>The screen's width by its height, measured once.</summary>
    public static float AspectRatio()
    {
        if (aspectRatio < 0)
            aspectRatio = (float)Screen.Width / Screen.Height;

        return aspectRatio;
    }

    /// <summary>A wide screen, like a tablet's.</summary>
    public static bool IpadAspectRatio() => AspectRatio() > 0.6f;

    public static bool IsLongScreen() => AspectRatio() < 0.53f;

    /// <summary>The device's IPv4 address, or "".</summary>
    public static string GetLocalIP() => Device.Facts.OwnAddress;

    public static string GetPlayerIPAdress() => GetLocalIP();

    private static ref T Fixed<T>(ref T value)
    {
        Init();
        return ref value;
    }

    private static void Clear()
    {
        readonlyPath = "";
        (isEditorMode, useServerData) = (false, true);
        (version, buildNum, resVersion) = ("1.5.7", 85, 1);
        (LoginSuccFlag, LoginConsumeTime, aspectRatio) = (false, 0, -1);
    }

    [GeneratedRegex(@"\\+|/+")]
    private static partial Regex SeparatorRuns();
}
