using Hushery.Engine;
using Hushery.Game.Tests.Accounts;
using Hushery.Game.Tests.Integration;
using Trelvan.SDK.Foundation;

namespace Hushery.Game.Tests.DevTools.Roads;

/// <summary>The steps on the SDK's panels, which lie over the list of developer tools.</summary>
public abstract class SdkPanelRoad : AccountRoad
{
    protected static bool IsAnyPanelUp =>
        RunningClient.Shown<SdkPanelBase>().Any() || RunningClient.Shown<TrelvanCommonLoadingDialog>().Any() || SceneObject.Find("MockPanels") != null;

    protected void StartInTools(string scenario = "normal")
    {
        Start(scenario);
        Client.SeesTheEnd();
        Client.OpenDeveloperTools();
    }

    /// <summary>Taps each in turn, once it has entered: the topmost label with this text, or else the object of this name.</summary>
    protected void Tap(params string[] targets)
    {
        foreach (var target in targets)
        {
            Client.Until(() => Topmost(target) != null);
            Client.Glide();
            Client.Tap(Topmost(target)!);
        }
    }

    /// <summary>Waits for a toast, and for the panels and the toast to go.</summary>
    protected void EndsWith(string toast)
    {
        Client.Sees(toast);
        Client.Glide();
        Assert.False(IsAnyPanelUp, RunningClient.Text);
        Client.Pass(4);
        Assert.DoesNotContain(toast, RunningClient.Text);
    }

    private static SceneObject? Topmost(string target)
    {
        List<Transform> parts = [];
        foreach (var canvas in new[] { "SdkPanels(Clone)", "SdkDialogs" })
            SceneObject.Find(canvas)?.GetAllBelow(parts);
        return parts.Select(part => part.SceneObject).LastOrDefault(part => part.ActiveInTree && (part.Name == target || part.Get<Label>()?.Text == target));
    }
}
