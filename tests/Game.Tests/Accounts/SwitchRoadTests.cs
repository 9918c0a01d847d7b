/*
 * Walks through linking and switching as a player does, on one device and on a second one that
 * Restart("two") brings up. Each test remembers an account id or a reading position, changes the
 * account, and compares it after switching back or restarting. IsWholly checks the account as a
 * whole, while further assertions look at texts, stored choices and the services' records. Restart
 * without a name returns to the first device.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Accounts;

/// <summary>Linking and switching, on one device and on two.</summary>
public sealed class SwitchRoadTests : AccountRoad
{
    private const string Warning = "Only this device knows your account.";

    [Fact]
    public void AllThreeWaysAreLinkedAndStayLinked()
    {
        var account = StartAsReader();
        Client.OpenAccount();
        Client.Sees(Warning);
        Client.TapText("Copy");
        Assert.Equal(account, Device.Clipboard);

        (string Way, string Name)[] people = [("Google", "Ann"), ("Facebook", "<b>Bo</b>"), ("Trelvan account", "Cy")];
        // One name contains tags. Its label must have markup off, so that the name appears as
        // typed and FindText can match it.
        foreach (var (way, name) in people)
        {
            Client.Link(way, name);
            Client.Sees(name);
            Assert.False(FindText(name).Get<Label>()!.Markup);
            Assert.DoesNotContain(Warning, Text);
        }

        IsWholly(account);
        // The names must also come back after a new start, when nothing is left in memory.
        Restart();
        Client.SeesTheEnd();
        Client.OpenAccount();
        Assert.All(people, person => FindText(person.Name));
        IsWholly(account);
        Client.LoggedNoError();
    }

    /// <summary>
    /// Ann's account is read on from device two, whose own guest must survive. Back on device one,
    /// the reading position must be the one reached on device two.
    /// </summary>
    [Fact]
    public void ASecondDeviceReadsOnAndKeepsItsOwnGuest()
    {
        var first = StartAsReader();
        // The position is taken from the server's record, since that is what the second device can
        // know.
        var line = Services.Area<ReadingArea>().PlaceOf(Player, Book).Line;
        Client.OpenAccount();
        Client.Link("Google", "Ann");

        Restart("two");
        Client.SeesTheEnd();
        var guest = AccountId;
        Client.BeginSwitch("Google", "Ann");
        // The question must name the account being switched to before anything changes.
        Client.Sees(TextOf(392) + first + " ?");
        Client.Confirm();
        Client.SeesANewStart();
        Client.OpenAccount();
        Client.Sees("Linked to another device");
        Client.Sees("Signed in with Google");
        IsWholly(first);

        Client.OpenChapter(Book);
        Assert.Equal(line, Client.Line!.dialogid);
        // The choice paid for on the first device must count as paid here.
        Assert.Equal(true, Client.Lua($"return Cache.ChapterCache:CheckPayOptions({PaidLine}, 2)"));
        Client.ReadOn();
        line = Client.Line!.dialogid;
        LeaveChapter();

        Client.SwitchTo(ThisDevice);
        Client.OpenAccount();
        // Ann already belongs to the first account, so linking her to the guest is refused with
        // that account's id, and the guest stays unlinked.
        Client.Link("Google", "Ann", TextOf(387) + first);
        Client.Sees(Warning);
        IsWholly(guest);
        Client.LoggedNoError();

        Restart();
        Client.SeesTheEnd();
        IsWholly(first);
        Client.OpenChapter(Book);
        Assert.Equal(line, Client.Line!.dialogid);
    }

    [Fact]
    public void ANewPersonInheritsNothingAndTheOldPlayerComesBackWhole()
    {
        var old = StartAsReader();
        var user = UserDataManager.Instance;
        // From here to the day pass, state is planted that belongs to the old player, apart from
        // the sound setting, which is to stay.
        user.UserData.TonesIsOn = 0;
        user.AddDialogOptionHadCost(Book, PaidLine, 2);
        user.SetLuckyPropItem(true, 2, new PropInfoItem());
        user.socketInfo = new() { data = new() { uid = 7 } };
        LuaHelper.DayPassAdd(Book, "23h:59m");
        var catalogue = user.bookItemsInfo;

        Client.BeginSwitch("Facebook", "Bo");
        Client.Sees(TextOf(391));
        Client.Confirm();
        Client.SeesANewStart();

        Assert.NotEqual(old, AccountId);
        // The last such event must already carry the new player's id.
        Assert.Equal(AccountId, Services.Requests.Last(request => request.Parameter("event_name") == EventEnum.LoadConfig).Parameter("userid"));
        IsWholly(AccountId);
        Assert.DoesNotContain("Continue", Text);
        Assert.False(user.CheckDialogOptionHadCost(Book, PaidLine, 2) || user.is_use_prop);
        Assert.All<object?>([user.propInfoItem, user.socketInfo, TrelvanSDKManager.Instance.bindCallBack], Assert.Null);
        Assert.Empty(LuaHelper.DayPassDic);
        // The sound setting and the very same catalogue object outlast the switch, whereas the
        // purchases, prop, socket data and day pass above do not.
        Assert.Equal((0, catalogue), (user.UserData.TonesIsOn, user.bookItemsInfo));

        Client.SwitchTo(ThisDevice);
        IsWholly(old);
        Client.Sees("Continue");
        Client.LoggedNoError();
    }

    [Fact]
    public void AGuestWhomOnlyTheGameServerKnowsMovesIntoTheDevicesAccount()
    {
        const string DeviceCheck = "/ums/member/binding/guest";
        var first = StartAsSaver();
        Client.OpenAccount();
        Client.Link("Google", "Ann");
        Restart("two");
        // While this check fails, the launch goes on with a player known to the game server alone.
        Services.PrepareStanding(DeviceCheck, PreparedReply.Status(503));
        Client.SeesTheEnd();
        var guest = Services.Game.Players[^1];
        Client.OpenChapter(Book);
        Client.ReadOn();
        Client.Tap("Header/Back");
        Client.Glide();
        Expect(guest);

        // Once the check works, the switch away and back must end at the same game player, now
        // with an account of the publisher.
        Services.TakeAway(DeviceCheck);
        Client.SwitchTo("Google", "Ann");
        IsWholly(first);
        Restart("two");
        Client.SeesTheEnd();
        Client.SwitchTo(ThisDevice);
        Assert.Equal(guest, Player);
        IsWholly(AccountId);
    }

    /// <summary>
    /// Three ways out are tried: cancelling after a wrong password, Escape on the sheet, and CANCEL
    /// at the last question.
    /// </summary>
    [Fact]
    public void EveryWayOfBackingOutLeavesTheSamePlayer()
    {
        var account = StartAsReader();
        Client.OpenAccount();
        Client.TapText("Switch account");
        Client.Glide();

        Client.TapText("Facebook");
        Client.TypeOnSheet("Name", "Bo");
        Client.TypeOnSheet("Password", "guess");
        Client.PressOnSheet("Sign in");
        Client.SeesSheet("The name or the password is wrong.");
        Client.PressOnSheet("Cancel");
        Client.Sees(TextOf(377));

        Client.TapText("Trelvan account");
        Client.SeesSheet();
        Client.HitKey(Key.Escape);
        Client.Sees(TextOf(313));

        Client.TapText("Google");
        Client.SignInOnSheet("Ann");
        Client.Sees(TextOf(391));
        Client.Press("CANCEL");

        IsWholly(account);
        // Ann had signed in before the player declined, yet no account may have been created for
        // her.
        Assert.Single(Services.Publisher.Accounts);
        Client.LoggedNoError();
    }

    [Fact]
    public void TheScreenShowsPlaceholdersThenAFailureAndTriesAgain()
    {
        Start();
        // Status and error code report success; the list's type is an empty object, so the fault
        // shows only when the contents are read.
        Services.PrepareStanding(Bindings, PreparedReply.Status(200, """{"error":{"code":0},"data":[{"type":{}}]}"""));
        Client.Sees(TextOf(389));
        Client.SeesTheEnd();

        Client.Lua("logic.UIMgr:Open('Account')");
        // The placeholders have to be counted right after opening, before the reply replaces them
        // with the failure.
        Assert.Equal(4, Shown<Image>().Count(image => image.SceneObject.Name == "Placeholder" && image.SceneObject.Path.Contains("/Ways/")));
        Client.Sees("Your account could not be loaded.");
        Services.TakeAway(Bindings);
        Client.Press("Try again");
        Client.Sees("Linked to this device");
        IsWholly(AccountId);
    }
}
