using Hushery.Engine;

namespace Trelvan.SDK.Modules.Support;

/// <summary>A support desk of the device. It calls back on the main thread.</summary>
public interface IMurlodesk
{
    void SetMurloCompactProxy(MurloCompactProxy proxy);

    /// <summary>From here on the repayment is the desk's, to set up and to destroy.</summary>
    void RegisterRepayment(ITrelvanRepayment repayment);

    void ShowPanel(HostActivity? activity);

    /// <summary>Leaves the screen to a purchase.</summary>
    void Hide(HostActivity? activity);

    /// <summary>Comes back after a purchase.</summary>
    void Show(HostActivity? activity);

    void Destroy();
}
