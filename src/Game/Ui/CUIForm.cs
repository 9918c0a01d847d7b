using Hushery.Engine;

namespace UGUI;

/// <summary>A screen: the component on the root of its template.</summary>
[HotPatchable]
public class CUIForm : Component
{
    public CanvasScaler? canvasScaler { get; private set; }

    public int GetSortingOrder() => 0;

    protected override void OnWake() => canvasScaler = SceneObject.Get<CanvasScaler>();
}
