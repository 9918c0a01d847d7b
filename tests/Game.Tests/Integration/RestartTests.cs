using Hushery.Desktop;
using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

/// <summary>What stays on the device from one start to the next.</summary>
public sealed class RestartTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("device").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ARestartKeepsDeviceAccountAndPicture()
    {
        var (device, account) = Start(folder, isFirst: true);
        Assert.Equal((device, account), Start(folder, isFirst: false));

        var elsewhere = Path.Combine(folder, "elsewhere");
        var (otherDevice, otherAccount) = Start(elsewhere, isFirst: true);
        Assert.NotEqual(device, otherDevice);
        Assert.NotEqual(account, otherAccount);
    }

    [Fact]
    public void ASecondProgramLeavesTheDataAlone()
    {
        using var client = new RunningClient(sharedFolder: folder);
        Assert.Contains("already running", Assert.Throws<StartException>(() => new ClientSetup(folder, null)).Message);
    }

    [Fact]
    public void ReloadingTheSceneRenewsTheCameraOnly()
    {
        using var client = new RunningClient(sharedFolder: folder);
        client.SeesTheEnd();
        var before = Scenes.Roots.Select(root => root.SceneObject).ToArray();
        GlobalBehaviour.ShareInstance()!.ReloadGameScene();
        Assert.False(DataCenter.GetFlow(FlowType.LOGIN).GetDone());
        client.Run(0.5f);

        var after = Scenes.Roots.Select(root => root.SceneObject).ToArray();
        Assert.Equal("Main Camera", Assert.Single(after.Except(before)).Name);
        // The pool makes itself a new place when it is next asked.
        Assert.Equal(["Main Camera", "Pool"], before.Except(after).Select(root => root.Name).Order());
    }

    private static (string Device, string Account) Start(string folder, bool isFirst)
    {
        using var client = new RunningClient(sharedFolder: folder);
        client.Run(0.2f);
        var background = LaunchLoadingForm.Current!.LoadingBG.Sprite;
        client.SeesTheEnd();
        // The first run fetches the picture; later ones begin with it.
        Assert.Equal(isFirst, background != LaunchLoadingForm.Current!.LoadingBG.Sprite);
        Assert.Single(client.Services.Publisher.Accounts);
        return (GameHttpNet.Instance.UUID, UserDataManager.Instance.Trelvanid);
    }
}
