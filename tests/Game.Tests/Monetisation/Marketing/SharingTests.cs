/*
 * Checks how pictures and links leave and enter the app: screenshot sharing, link sharing, deep
 * links, and the invitation code that a launch link or the invitation service brings. A test acts
 * on a component or static method, lets frames run with Step or Pass, and then reads what came of
 * it. Results land partly in static members such as FacebookUtil.deepLinkFlag and
 * InvitationLinkClient.InviteCode, so the deep link tests set the flag before they act. The last
 * test covers the --link option that hands such a link to the program.
 */
using Hushery.Desktop;
using Hushery.DeviceServices;
using Hushery.Engine;
using TrelvanUtils;

namespace Hushery.Game.Tests.Monetisation.Marketing;

public sealed class SharingTests : MarketingTest
{
    private readonly ShareSdk share;

    /// <summary>
    /// xUnit builds the class anew for each case, so no component is shared. The object's name
    /// matters, because the deep link test addresses its message to "GameFramework".
    /// </summary>
    public SharingTests() => share = new SceneObject("GameFramework").AddComponent<ShareSdk>();

    [Theory]
    [InlineData("2024-12-31T23:59:59Z", "20241231235959")]
    [InlineData("2025-01-01T01:02:03Z", "202511123")]
    public void AScreenshotsTimeHasNoLeadingZeros(string time, string stamp)
    {
        // The zone is fixed to UTC so that the machine's own zone cannot shift the hour. The parts
        // are joined unpadded: 2025, 1, 1, 1, 2, 3 become "202511123".
        Time.Clock = new ManualClock(DateTimeOffset.Parse(time)) { Zone = TimeZoneInfo.Utc };
        Assert.Equal(stamp, share.GetCurTime());
    }

    [Theory]
    [InlineData("../outside.png")]
    [InlineData("taken.png")]
    public void APictureThatCannotBeSavedIsNotShared(string name)
    {
        // A directory that already has the picture's name makes the write fail. The other row
        // fails because its name leads out of the folder.
        Directory.CreateDirectory(Path.Combine(Folders.PersistentData, "taken.png"));
        share.StartRoutine(share.ShareScreenshot(name));
        Step(0.2f, frames: 5);
        Assert.Contains("The picture could not be saved.", Text);
        Assert.False(SystemSheet.IsUp);
        // The search starts one level above the data folder, so a picture that slipped out through
        // "../" would be found too. The pattern's last star also catches leftovers such as
        // "taken.png.tmp", and GetFiles does not list the directory made above.
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(Folders.PersistentData)!, "*.png*", SearchOption.AllDirectories));
    }

    [Theory]
    [InlineData("no address", "", "The link 'no address' is no address.")]
    [InlineData("", "/etc/passwd", "The picture '/etc/passwd' is no address.")]
    [InlineData("myinhapp://book/1", "", "unavailable")]
    public void ALinkShareFailsWithItsReason(string link, string picture, string reason)
    {
        Install(hasRealServers: true);
        // Success and failure both write to Heard, so the exact one-element list also proves that
        // the success callback stayed silent. The second row shows that an empty link passes and
        // the picture is judged next.
        new FacebookSdk().FBShareLink(link, "Title", "", picture, Heard.Add, (isCancelled, error) => Heard.Add($"{isCancelled} {error}"));
        Step();
        Assert.Equal(["False " + reason], Heard);
    }

    [Theory]
    [InlineData("myinhapp://book/0042", 42)]
    [InlineData("myinhapp://open/story/12?from=a/3", 12)]
    [InlineData("myinhapp://book/?x=1", 7)]
    [InlineData("myinhapp://book/99999999999", 7)]
    [InlineData("https://elsewhere/3", 7)]
    public void AnyLinkIsKeptButOnlyTheAppsOwnSetsTheFlag(string link, int flag)
    {
        // Seven marks "unchanged": rows that expect it have no number in the path, a number above
        // int's 2147483647, or a foreign scheme. "0042" is read as 42, and the "/3" inside the
        // query of the second row does not count.
        FacebookUtil.deepLinkFlag = 7;
        SceneMessages.Send("GameFramework", "deepLinkCallBack", link);
        Step();
        Assert.Equal((link, flag), (FacebookUtil.deepLinkUrl, FacebookUtil.deepLinkFlag));
    }

    [Fact]
    public void TheLaunchLinkReachesTheFirstSceneOnlyAlsoWithRealServers()
    {
        Install(hasRealServers: true, link: "myinhapp://book/3");
        share.SceneObject.Keep();
        Scenes.Add("Empty", () => Templates.Load("""<Object name="Empty"/>""", "Empty"));
        // The first load must deliver the link and set 3. The flag is then put back to -1, and the
        // second load must leave it there.
        foreach (var flag in new[] { 3, -1 })
        {
            FacebookUtil.deepLinkFlag = -1;
            Scenes.Load("Empty");
            Pass(0);
            Assert.Equal(flag, FacebookUtil.deepLinkFlag);
        }
    }

    [Theory]
    [InlineData("myinhapp://open/?a=1&invite_code=X%2012&invite_code=second", false, "X 12")]
    [InlineData("myinhapp://open/?invite_code=X12", true, "")]
    [InlineData("myinhapp://open/?&=&x", false, "")]
    [InlineData("myinhapp://open/?invite_code=%1B[2J%0AError", false, "")]
    [InlineData("just \"words\"", false, "")]
    public void TheLaunchLinksCodeIsCaptured(string link, bool hasRealServers, string code)
    {
        // The first invite_code wins and is decoded, so "X%2012" gives "X 12". A code that decodes
        // to control characters is dropped whole. With real servers no code is taken from the link
        // and mobId stays null.
        Install(hasRealServers, link: link);
        var client = new SceneObject("InvitationLinkClient").AddComponent<InvitationLinkClient>();
        Pass(0);
        Assert.Equal((code, hasRealServers), (InvitationLinkClient.InviteCode, client.mobId == null));
    }

    [Fact]
    public void AnswersOfTheInvitationServiceCountOnceAndOddOnesChangeNothing()
    {
        InvitationLinkClient.Platform = null;
        var client = new SceneObject("InvitationLinkClient").AddComponent<InvitationLinkClient>();
        Step();
        InvitationLinkClient.getMobId(new("/p", null), (id, error) => Heard.Add($"{id}/{error}"));
        // Broken JSON and a bare array must leave the waiting request open. "A1" then answers it,
        // and "B2" comes too late to change mobId or call back again.
        foreach (var answer in new[] { "{", "[]", """{"mobid":"A1"}""", """{"mobid":"B2"}""" })
            client._MobIdCallback(answer);
        Assert.Equal(("A1", "A1/"), (client.mobId, Assert.Single(Heard)));

        // The first answer sets the code in spite of the nested object beside it. Those without a
        // path, without params or without an object at all must not overwrite it.
        foreach (var answer in new[] { """{"path":"/p","params":{"invite_code":"XY12","more":{"a":1}}}""", """{"params":{"invite_code":"no path"}}""", """{"path":"/p"}""", "7" })
            client._RestoreCallBack(answer);
        Assert.Equal("XY12", InvitationLinkClient.InviteCode);
    }

    [Fact]
    public void AnAddressIsSplitIntoItsBaseAndPairs()
    {
        // Keys come out in lower case, repeated ones are joined as "1,3", and those with an empty
        // value or no "=" are left out. Values stay encoded here, so "%20" is not yet a space.
        InvitationLinkClient.ParseUrl("a?B=1&c=%20&empty=&alone&B=3", out var start, out var pairs);
        Assert.Equal(("a", "b c", "1,3", "%20"), (start, string.Join(' ', pairs.AllKeys), pairs["b"], pairs["c"]));
    }

    [Fact]
    public void OnlyALinkThatIsMissingTooLongOrHasAControlCharacterEndsTheProgram()
    {
        // 2048 characters is the longest link accepted; the last refused argument has 2049. The
        // text need not be a proper address.
        Assert.Equal(2048, ProgramOptions.Parse(["--link", new string('?', 2048)]).Link.Length);
        foreach (var arguments in (string[][])[["--link"], ["--link", ""], ["--link", "a\u001b[2J"], ["--link", "a?b=%0AError"], ["--link", "a?b=%u001b[2J"], ["--link", new string('a', 2049)]])
        {
            var refusal = Assert.Throws<StartException>(() => ProgramOptions.Parse(arguments));
            // The message has to name the option without repeating the raw escape character, which
            // a terminal would act on.
            Assert.Equal((2, true, false), (refusal.ExitCode, refusal.Message.Contains("--link TEXT"), refusal.Message.Contains('\u001b')));
        }
    }
}
