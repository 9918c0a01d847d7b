namespace Trelvan.SDK.Modules.Support;

/// <summary>The bridge to the support desk.</summary>
public interface IMurlodeskHelper
{
    /// <summary>Takes the desk off the screen for a purchase.</summary>
    void Hide();

    void Show();
}
