namespace Hushery.Engine;

/// <summary>Keeps everything inside the process: for tests, and until the program names its own actions.</summary>
public sealed class SilentDeviceActions : IDeviceActions
{
    public string Clipboard { get; set; } = "";
    public List<Uri> Opened { get; } = [];
    public void OpenAddress(Uri address) => Opened.Add(address);
    public void Vibrate() { }
}
