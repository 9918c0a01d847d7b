using Hushery.Engine;

namespace Trelvan.SDK.Modules.Account;

/// <summary>The host's source of the re-login panel.</summary>
public interface TrelvanAccountUIDelegate
{
    /// <summary>The object that is to carry the panel; none ends the re-login.</summary>
    SceneObject? WillSetUpReLoginPanelObject();
}
