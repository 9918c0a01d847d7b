using System.Diagnostics;

namespace Hushery.Engine;

/// <summary>The system's own handlers. The window adds its clipboard.</summary>
public class SystemDeviceActions : IDeviceActions
{
    public virtual string Clipboard { get; set; } = "";
    public void OpenAddress(Uri address) => Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
    public void Vibrate() { }
}
