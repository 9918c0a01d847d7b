using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Trelvan.SDK.Foundation;

namespace Hushery.Game.Tests.DevTools.Roads;

/// <summary>The steps on the SDK's panels, which lie over the list of developer tools.</summary>
public abstract class SdkPanelRoad : IDisposable
{
    private protected RunningClient Client { get; private set; } = null!;

    protected static bool IsAnyPanelUp =>
        RunningClient.Shown<SdkPanelBase>().Any() || RunningClient.Shown<TrelvanCommonLoadingDialog>().Any() || SceneObject.Find("MockPanels") != null;

    public void Dispose()
    {
        Client?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Start(string scenario = "normal", Action? before = null)
    {
        Client = new RunningClient(scenario);
        Client.SeesTheEnd();
        before?.Invoke();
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
        while (RunningClient.Text.Contains(toast))
            Client.Step(1);
    }

    private static SceneObject? Topmost(string target)
    {
        List<Transform> parts = [];
        foreach (var canvas in new[] { "SdkPanels(Clone)", "SdkDialogs" })
            SceneObject.Find(canvas)?.GetAllBelow(parts);
        return parts.Select(part => part.SceneObject).LastOrDefault(part => part.ActiveInTree && (part.Name == target || part.Get<Label>()?.Text == target));
    }
}
