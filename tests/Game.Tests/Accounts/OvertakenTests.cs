using Hushery.Game.Tests.Integration;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Accounts;

/// <summary>Account operations that end late, or after another switch.</summary>
public sealed class OvertakenTests : AccountRoad
{
    [Fact]
    public void TheScreenStaysCoveredUntilTheLoginEnds()
    {
        StartAsSaver();
        Client.BeginSwitch("Google", "Ann");
        var release = Client.Hold(Create);
        Client.Confirm();
        Client.Pass(15);
        Assert.True(IsMasked);

        release();
        Client.SeesANewStart();
        IsWholly(AccountId);
    }

    [Fact]
    public void ALoginThatWasOvertakenChangesNothing()
    {
        StartAsSaver();
        Client.BeginSwitch("Google", "Ann");
        var release = Client.Hold(Create);
        Client.Confirm();
        Client.Pass(8);
        TrelvanSDKManager.Instance.FacebookLogin();
        Client.SignInOnSheet("Bo");
        Client.Confirm();
        Client.SeesANewStart();

        var account = AccountId;
        release();
        IsWholly(account);
        Restart();
        Client.SeesTheEnd();
        IsWholly(account);
    }

    [Theory]
    [InlineData(Bind)]
    [InlineData(Check)]
    public void ASwitchDropsTheBindOrTheCheckThatIsUnderWay(string path)
    {
        StartAsSaver();
        var release = Client.Hold(path);
        if (path == Bind)
            TrelvanSDKManager.Instance.BindGooglePlay();
        else
            TrelvanSDKManager.Instance.GoogleLogin();
        Client.SignInOnSheet("Ann");
        Client.SwitchTo("Facebook", "Bo");

        release();
        Client.LetAnswersCome();
        Assert.DoesNotContain(TextOf(383), Text);
        IsWholly(AccountId);
    }
}
