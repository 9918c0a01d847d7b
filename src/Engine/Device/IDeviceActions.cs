namespace Hushery.Engine;

/// <summary>What the device does for the client.</summary>
public interface IDeviceActions
{
    void OpenAddress(Uri address);
    void Vibrate();
    string Clipboard { get; set; }
}
