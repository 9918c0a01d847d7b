using Hushery.Desktop;
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration;

/// <summary>Later runs on a scenario's data: "--keep" and "--device".</summary>
public sealed class KeptDataTests
{
    [Theory]
    [InlineData("../two")]
    [InlineData("")]
    [InlineData("--keep")]
    public void ADevicesNameCannotLeaveItsFolder(string name)
    {
        Assert.Equal(new() { KeepsData = true, Device = "phone-2" }, ProgramOptions.Parse(["--keep", "--device", "phone-2"]));
        Assert.Equal(2, Assert.Throws<StartException>(() => ProgramOptions.Parse(["--device", name])).ExitCode);
    }

    [Fact]
    public void ASecondDeviceIsAnotherGuestOfTheSameServicesAndNothingIsPreparedTwice()
    {
        var preparations = 0;
        using var first = new RunningClient(new Scenario("twice")
        {
            Prepare = _ => preparations++,
            StoredTexts = _ => [new("word", "prepared", IsProtected: true)],
            StoredFiles = _ => [new("note", [1], IsPersistent: true)],
        });
        first.SeesTheEnd();
        var account = UserDataManager.Instance.Trelvanid;
        Assert.Equal(("prepared", true), (KeyValueStore.GetProtected("word"), HasNote()));
        KeyValueStore.SetProtected("word", "changed");

        using var other = first.Restart(device: "two");
        other.SeesTheEnd();
        Assert.Equal([account, UserDataManager.Instance.Trelvanid], other.Services.Publisher.Accounts);
        Assert.Equal(("", false), (KeyValueStore.GetProtected("word"), HasNote()));

        using var again = other.Restart(isKilled: true);
        again.SeesTheEnd();
        Assert.Equal((account, "changed", 1), (UserDataManager.Instance.Trelvanid, KeyValueStore.GetProtected("word"), preparations));

        static bool HasNote() => Files.Exists(Path.Combine(Folders.PersistentData, "note"));
    }

    [Fact]
    public void TheMigrationScenarioHoldsAnOldPlayerWhoIsMovedOnTheAccountSite()
    {
        using var first = new RunningClient("migration");
        for (var i = 0; i < 300 && UserDataManager.Instance.moveCodeInfo == null; i++)
            first.Step();
        var facts = UserDataManager.Instance.moveCodeInfo!.data!;
        Assert.Equal((0, 230), (facts.source, facts.diamond));

        var page = HttpTransport.Shared.Send(new("POST", $"{AppSettings.Current.App.AccountSite}/event/semigration/index?code={facts.account_code}"));
        first.Run(0.1f);
        Assert.Contains("Start Hushery again", page.Text);

        using var next = first.Restart();
        next.SeesTheEnd();
        Assert.InRange(Time.RealTime, 3, 12);
        Assert.Equal((facts.uid, 230), (next.Services.Game.PlayerOf(UserDataManager.Instance.Trelvanid), UserDataManager.Instance.UserData.DiamondNum));
    }
}
