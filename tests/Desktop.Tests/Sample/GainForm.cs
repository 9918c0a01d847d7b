using System.Numerics;
using Framework;
using Hushery.Engine;
using UGUI;

namespace Hushery.Desktop.Tests;

/// <summary>Diamonds fly to their balance, and touches spark.</summary>
public sealed class GainForm : Component
{
    protected override void OnWake()
    {
        SceneObject.Get<Canvas>()!.Camera = CUIManager.Instance.uiCamera;
        // Only there to run the flight: it must not start the client.
        new SceneObject("Root").AddComponent<GameFrameworkImpl>().Enabled = false;
        CUIManager.Instance.OpenForm(UIFormName.Global, false, true, false);
    }

    protected override void OnStart() => SceneObject.Get<MoneyChange>()!.PlayAnimaDiamond(20, 30, "Diamond");

    protected override void OnUpdate()
    {
        CUIManager.Instance.Update();
        if (Time.FrameNumber % 12 == 0)
            PointerInput.TouchDown(1, new Vector2(200, 300));
        if (Time.FrameNumber % 12 == 6)
            PointerInput.TouchUp(1, new Vector2(200, 300));
    }

    protected override void OnLateUpdate() => CUIManager.Instance.LateUpdate();
}
