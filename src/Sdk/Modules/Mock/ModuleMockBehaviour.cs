using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Mock;

/// <summary>Base of the mock panels, which share one parent and take turns in it.</summary>
public abstract class ModuleMockBehaviour : Component
{
    protected PanelParts Parts => field ??= new PanelParts(SceneObject);

    public void Show()
    {
        Parts.SetActiveWithParent(true);
        HideParentChildrenExceptSelf();
    }

    /// <summary>An object named "DevTip" stays too.</summary>
    public void HideParentChildrenExceptSelf()
    {
        foreach (var sibling in Transform.Parent?.Children ?? [])
            if (sibling != Transform && sibling.SceneObject.Name != "DevTip") sibling.SceneObject.ActiveSelf = false;
    }
}
