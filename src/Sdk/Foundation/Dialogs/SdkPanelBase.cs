using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Base of the SDK's panels.</summary>
public abstract class SdkPanelBase : Component
{
    public abstract bool CanClose();

    public abstract bool HasChildDialog();

    public abstract void Close();
}
