using System.Diagnostics;

namespace Hushery.Engine;

/// <summary>The machine the client runs on.</summary>
public static class Device
{
    private static readonly ProcessWide<DeviceFacts> facts = new(Machine.Read);
    private static readonly ProcessWide<SystemLanguage> language = new(() => Locale.Current.Language);
    private static readonly ProcessWide<string> systemLocale = new(() => "");
    private static readonly ProcessWide<ScreenOptions> screen = new(() => new ScreenOptions());
    private static readonly ProcessWide<IDeviceActions> actions = new(() => new SilentDeviceActions());

    /// <summary>Read from the machine at first use; others can be put in place.</summary>
    public static DeviceFacts Facts { get => facts.Value; set => facts.Value = value; }

    /// <summary>The user's language and country as the system's settings tell them, such as "id_ID". Windows and macOS name them nowhere else.</summary>
    public static string SystemLocale { get => systemLocale.Value; set => systemLocale.Value = value; }

    public static SystemLanguage Language { get => language.Value; set => language.Value = value; }

    public static ScreenOptions Screen => screen.Value;

    public static IDeviceActions Actions { get => actions.Value; set => actions.Value = value; }

    public static MemoryUse Memory
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            // The system brings the peak up to date only now and then.
            var (used, peak) = (process.WorkingSet64, process.PeakWorkingSet64);
            return new(used, Math.Max(used, peak), GC.GetTotalMemory(false), GC.GetGCMemoryInfo().TotalCommittedBytes);
        }
    }

    public static string Clipboard
    {
        get => Actions.Clipboard;
        set => Actions.Clipboard = value;
    }

    /// <summary>Ends the program the ordinary way, after this frame.</summary>
    public static void Quit() => Loop.Quit();

    public static void Vibrate() => Actions.Vibrate();

    /// <summary>Opens an absolute http or https address with the system's handler. Others are refused with a log line.</summary>
    public static void OpenAddress(string address)
    {
        // The system would run a file or another program just as willingly.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warning("Refused to open an address that is not an absolute http or https one.");
            return;
        }
        try
        {
            Actions.OpenAddress(uri);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Opening {uri.Host}");
        }
    }
}
