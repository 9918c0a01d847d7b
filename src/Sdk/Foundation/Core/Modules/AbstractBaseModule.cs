/*
 * Gives a feature module its configuration, the current one when none is passed, and lets a passed
 * content replace the device id that the whole SDK shares.
 */
namespace Trelvan.SDK.Core;

/// <summary>Base of every feature module.</summary>
public abstract class AbstractBaseModule
{
    protected readonly TrelvanConfiguration configuration;

    protected AbstractBaseModule(TrelvanConfiguration? configuration, TrelvanContent? content)
    {
        this.configuration = configuration ?? TrelvanConfigurationManager.SharedInstance().GetConfiguration();
        if (content != null) UDIDManager.SharedInstance().SetUDID(content.DeviceId);
    }

    /// <summary>Releases what the module holds.</summary>
    public abstract void Destroy();
}
