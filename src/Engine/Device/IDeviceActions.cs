namespace Hushery.Engine;

/// <summary>What the device does for the client.</summary>
public interface IDeviceActions
{
    string Clipboard { get; set; }
    void OpenAddress(Uri address);
    void Vibrate();
}
