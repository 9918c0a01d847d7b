using Hushery.Engine;
using UGUI;

namespace Hushery.Desktop.Tests;

/// <summary>A wave that runs over a whole screen.</summary>
public sealed class WaveForm : Component
{
    protected override void OnWake()
    {
        var camera = CUIManager.Instance.uiCamera;
        SceneObject.Get<Canvas>()!.Camera = camera;
        camera.SceneObject.AddComponent<WaveEffect>().Play(0.3f);
    }
}
