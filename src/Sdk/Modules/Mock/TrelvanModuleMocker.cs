/*
 * Finds the "MockPayment" object under the developer panel and keeps its payment behaviour for
 * callers. The constructor does this once, so the panel must be passed in there; without it, or
 * without that child, the getter gives null.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Mock;

/// <summary>Puts the mock payment panel on the app's developer panel, and hands it out.</summary>
public sealed class TrelvanModuleMocker : AbstractBaseModule
{
    private readonly SceneObject? mockModulePanelObject;
    private TrelvanMockPaymentBehaviour? mockPaymentBehaviour;

    public TrelvanModuleMocker(TrelvanConfiguration? configuration, TrelvanContent? content, SceneObject? panel) : base(configuration, content)
    {
        mockModulePanelObject = panel;
        AddMockPaymentBehaviour();
    }

    public void AddMockPaymentBehaviour()
    {
        UniformLogger.Info(nameof(TrelvanModuleMocker), "AddMockPaymentBehaviour:" + mockModulePanelObject?.Name);
        // Get comes before AddComponent so that a further call reuses the behaviour already on the
        // child. When nothing is found, the field keeps its earlier value.
        if (mockModulePanelObject != null && new PanelParts(mockModulePanelObject).Find("MockPayment") is { } child)
            mockPaymentBehaviour = child.Get<TrelvanMockPaymentBehaviour>() ?? child.AddComponent<TrelvanMockPaymentBehaviour>();
    }

    /// <summary>None without a panel.</summary>
    public TrelvanMockPaymentBehaviour? GetMockPaymentBehaviour() => mockPaymentBehaviour;

    public override void Destroy()
    {
    }
}
