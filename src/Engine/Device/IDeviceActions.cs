using System.Diagnostics;

namespace Hushery.Engine;

/// <summary>What the device does for the client.</summary>
public interface IDeviceActions
{
    string Clipboard { get; set; }
    void OpenAddress(Uri address);
    void Vibrate();
}

/// <summary>Keeps everything inside the process: for tests, and until the program names its own actions.</summary>
public sealed class SilentDeviceActions : IDeviceActions
{
    public string Clipboard { get; set; } = "";
    public List<Uri> Opened { get; } = [];
    public void OpenAddress(Uri address) => Opened.Add(address);
    public void Vibrate() { }
}

/// <summary>The system's own handlers. The window adds its clipboard.</summary>
public class SystemDeviceActions : IDeviceActions
{
    public virtual string Clipboard { get; set; } = "";
    public void OpenAddress(Uri address) => Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
    public void Vibrate() { }
}
