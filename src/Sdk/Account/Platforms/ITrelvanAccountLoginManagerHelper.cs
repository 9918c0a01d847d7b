using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Native: the publisher's account app. Browser: its login page.</summary>
public enum TrelvanAccountLoginBehavior { Native, Browser }

public enum TrelvanAccountScenario { Binding, Login }

/// <summary>
/// Opens the publisher's own login outside the client. Its result comes back as the result of the request code.
/// </summary>
public interface ITrelvanAccountLoginManagerHelper
{
    /// <summary>False when there is nothing to open.</summary>
    bool EnterWeb(int requestCode, TrelvanAccountScenario scenario, bool isForAudting, TrelvanConfiguration configuration, int headerBackground);

    /// <summary>False when the app is not installed.</summary>
    bool EnterNativeApp(int requestCode, TrelvanAccountScenario scenario, bool isForAudting, TrelvanConfiguration configuration);
}
