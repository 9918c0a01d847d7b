using Hushery.Engine;
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Mock;

/// <summary>Hands out the mock panels of developer builds.</summary>
public sealed class TrelvanModuleMocker(TrelvanConfiguration? configuration, TrelvanContent? content, SceneObject? panel)
    : AbstractBaseModule(configuration, content)
{
    /// <summary>None without a panel.</summary>
    public TrelvanMockPaymentBehaviour? GetMockPaymentBehaviour() => panel?.GetBelow<TrelvanMockPaymentBehaviour>();

    public override void Destroy()
    {
    }
}
