/*
 * Checks what survives in KeyValueStore, chiefly the login record, the channel tokens and the
 * sound settings, along with the loaded covers and the server's clock. The login tests either save
 * through UserDataManager and restore into a new instance, or put the stored text there by hand
 * and call GetLoginInfoByLocal. The token itself lives in GameHttpNet, so saving and restoring
 * involve both singletons.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Server.Player;

public sealed class SavedValueTests : Core.CoreTest
{
    private const string SavedLogins = "HusheryThirdLoginInfo", Key = "CorvaneGames_GOOGLE_TOKEN";

    [Fact]
    public void LoginsComeBackWhateverTheyHold()
    {
        var user = UserDataManager.Instance;
        // The values contain _ and ^, which separate fields and parts in the stored text, and also
        // percent signs and a control character. They come back whole only if saving escapes them
        // and restoring undoes exactly that.
        user.LoginInfo = new()
        {
            LastLoginChannel = 2,
            GoogleLoginInfo = new() { UserId = "a_b", Token = "x^y_\u0001%5F", Email = "", UserName = "Zoë", UserImageUrl = "http://host/a_b?c=%20" },
        };
        user.hwLoginInfo = new() { playerId = "p_1", playerLevel = 7, displayName = "n^", gameAuthSign = "s", ts = "1" };
        GameHttpNet.Instance.TOKEN = "token_^";
        user.SaveLoginInfo();

        // With the channel's key deleted, its presence at the end shows that the restore writes it
        // again.
        KeyValueStore.Delete(Key);
        // A new instance holds no login in memory, so what it returns must have come from the
        // store.
        UserDataManager.DestroyInstance();
        user = UserDataManager.Instance;
        user.GetLoginInfoByLocal();

        Assert.Null(user.LoginInfo!.FaceBookLoginInfo);
        var login = user.LoginInfo!.GoogleLoginInfo!;
        Assert.Equal(("a_b", "x^y_\u0001%5F", "", "Zoë", "http://host/a_b?c=%20"), (login.UserId, login.Token, login.Email, login.UserName, login.UserImageUrl));
        Assert.Equal(("p_1", 7, "n^"), (user.hwLoginInfo!.playerId, user.hwLoginInfo.playerLevel, user.hwLoginInfo.displayName));
        Assert.Equal("token_^", GameHttpNet.Instance.TOKEN);
        Assert.True(KeyValueStore.Has(Key));
        Assert.False(GameHttpNet.Instance.HasGuestToken);
    }

    [Theory]
    [InlineData("", "saved")]
    [InlineData("newer", "newer")]
    public void PlainLoginsAreReadAndNeverReplaceANewerToken(string kept, string expected)
    {
        // The five fields of a login are joined by _. The parts around them are joined by ^: here
        // an empty second login, then channel 1 and the token.
        KeyValueStore.SetText(SavedLogins, "id_key_mail_name_picture^^1^saved");
        // A token under the channel's own key wins over the one in the record; when that key is
        // empty, the record's token is used.
        KeyValueStore.SetProtected("CorvaneGames_FACEBOOK_TOKEN", kept);
        UserDataManager.Instance.GetLoginInfoByLocal();
        Assert.Equal(("id", "picture"), (UserDataManager.Instance.LoginInfo!.FaceBookLoginInfo!.UserId, UserDataManager.Instance.LoginInfo!.FaceBookLoginInfo.UserImageUrl));
        Assert.Equal(expected, GameHttpNet.Instance.TOKEN);
    }

    [Fact]
    public void ALoginWhoseChannelIsNoNumberCountsAsNone()
    {
        // The channel "one" can't be read as a number, and then the whole record is ignored, its
        // login and its token alike.
        KeyValueStore.SetText(SavedLogins, "id_key_mail_name_picture^^one^saved");
        UserDataManager.Instance.GetLoginInfoByLocal();
        Assert.Equal((null, ""), (UserDataManager.Instance.LoginInfo!.FaceBookLoginInfo, GameHttpNet.Instance.TOKEN));
    }

    [Fact]
    public void WithoutALoginRecordNothingIsSavedAndARestoreMakesOne()
    {
        var user = UserDataManager.Instance;
        GameHttpNet.Instance.TOKEN = "guest's";
        user.LoginInfo = null;
        user.SaveLoginInfo();
        Assert.Equal(("guest's", false), (GameHttpNet.Instance.TOKEN, KeyValueStore.Has(SavedLogins)));

        // The restore finds nothing stored, yet it leaves a login record that later code can fill.
        user.GetLoginInfoByLocal();
        Assert.NotNull(user.LoginInfo);
    }

    [Theory]
    [InlineData("0_1_1.5", 0, 1, 1.5f)]
    [InlineData("0", 0, 1, 0f)]
    public void SoundSettingsChangeOnlyWhatIsStored(string stored, int music, int tones, float speed)
    {
        // The text has to be stored before UserData is read, as no other step here loads it. With
        // just "0" stored, the tones stay at 1 and the speed at 0.
        KeyValueStore.SetText("HusheryBaseInfo", stored);
        var data = UserDataManager.Instance.UserData;
        Assert.Equal((music, tones, speed), (data.BgMusicIsOn, data.TonesIsOn, data.AutoSpeed));
    }

    [Fact]
    public void CoversAreRememberedByTheirBundles()
    {
        var user = UserDataManager.Instance;
        user.AddCoverImage(Cover("http://host/a.ab", 7));
        // The largest uint shows that the checksum is kept unsigned and whole.
        user.AddCoverImage(Cover("http://host/b.ab", uint.MaxValue));
        // This asset has no bundle, hence no path to be remembered by, and is left out of the
        // result.
        user.AddCoverImage(new GivenAsset("built in", null));
        Assert.Equal(new() { ["http://host/a.ab"] = 7, ["http://host/b.ab"] = uint.MaxValue }, user.GetLoadedCoverImage());

        static CAsset Cover(string path, uint crc) => new GivenAsset("cover", null, new GivenBundle(new() { abFilePath = path, crc = crc }));
    }

    [Fact]
    public void ServersClockMovesWithRealTimeOnly()
    {
        var data = GameDataMgr.Instance;
        Assert.Equal(Time.UnixMilliseconds / 1000, data.GetCurrentUTCTime());
        data.SetServerTime(1000);
        // A scale of zero stops game time, but the clock has to go on: 1000 + 2.7 seconds gives
        // 1002, as fractions are cut off.
        Time.Scale = 0;
        Loop.Step(2.7f);
        Assert.Equal(1002, data.GetCurrentUTCTime());
    }
}
