/*
 * Checks that a later run finds the data of the device it is started for, and that a second device
 * shares the services but not the storage. One scenario is started three times: on the first
 * device, on "two", and on the first again.
 */
using Hushery.Desktop;
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration;

/// <summary>Later runs on a scenario's data: "--keep" and "--device".</summary>
public sealed class KeptDataTests
{
    /// <summary>
    /// A path, an empty name or another option in the name's place ends the start with exit code 2.
    /// </summary>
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
        // Counts across all three runs and must end at 1, since only the first run may prepare
        // anything.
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
        // The second device has neither the prepared text nor the file.
        Assert.Equal(("", false), (KeyValueStore.GetProtected("word"), HasNote()));

        // Without a device's name the run returns to the first device, with its account and its
        // changed text.
        using var again = other.Restart(isKilled: true);
        again.SeesTheEnd();
        Assert.Equal((account, "changed", 1), (UserDataManager.Instance.Trelvanid, KeyValueStore.GetProtected("word"), preparations));

        static bool HasNote() => Files.Exists(Path.Combine(Folders.PersistentData, "note"));
    }
}
