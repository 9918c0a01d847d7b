namespace Hushery.Engine;

/// <summary>The machine the client runs on.</summary>
public static class Device
{
    /// <summary>Read from the machine at first use; tests and settings put their own in place.</summary>
    public static DeviceFacts Facts { get; set; } = new();

    public static SystemLanguage Language { get; set; } = SystemLanguage.English;

    public static ScreenOptions Screen { get; private set; } = new();

    public static IDeviceActions? Actions { get; set; }

    public static MemoryUse Memory => throw new NotImplementedException();

    /// <summary>The program shall end the ordinary way; the window's loop listens.</summary>
    public static event Action? Quitting;

    public static void Quit() => Quitting?.Invoke();

    public static void Vibrate() => Actions?.Vibrate();

    public static string Clipboard { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Opens an absolute http or https address with the system's handler; others are refused with a log line.</summary>
    public static bool OpenAddress(string address) => throw new NotImplementedException();
}
