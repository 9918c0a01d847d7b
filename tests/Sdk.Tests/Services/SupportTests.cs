using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Modules.Support;

namespace Hushery.Sdk.Tests.Services;

public sealed class SupportTests : IDisposable, IMurloHelper, IMurlodesk
{
    private const string TokenCall = "/ums/member/sso_token";

    private readonly Player player = new();
    private readonly List<string> heard = [];
    private MurloCompactProxy? proxy;

    public SupportTests()
    {
        MurlodeskHelper.Platform = this;
        player.Initialize();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheDeskOpensWithATokenOrWithout()
    {
        Open();
        player.Sdk.QuickLogin(player);
        Open();
        player.Until(() => player.Session != null);
        player.Services.Prepare(TokenCall, PreparedReply.Code(7));
        Open();
        Open();
        Open();

        Assert.Equal(["made", "360101", "signed out", "360101", "signed out", "360101", "signed out", "0", "signed in", "0", "signed in"], heard);
        Assert.Equal(2, player.Services.Requests.Count(request => request.Path == TokenCall));
    }

    [Fact]
    public void AResetEndsTheDeskAlsoForATokenThatIsOnItsWay()
    {
        player.LogIn();
        player.Sdk.GetPreparedMurlodesk().ShowPanel(_ => heard.Add("late"));
        player.Replace("");
        player.Until(() => heard.Contains("late"));
        player.Sdk.GetPreparedMurlodesk();

        Assert.Equal(["made", "destroyed", "late", "made"], heard);
    }

    IMurlodesk IMurloHelper.GetMurlodeskDialogInstance(string udid, string gameId)
    {
        heard.Add("made");
        return this;
    }

    void IMurlodesk.SetMurloCompactProxy(MurloCompactProxy given) => proxy = given;

    void IMurlodesk.RegisterRepayment(ITrelvanRepayment repayment) => heard.Add("repayment");

    void IMurlodesk.ShowPanel(HostActivity? activity) => heard.Add(proxy!.GetSSOTokenForWeb() == "" ? "signed out" : "signed in");

    void IMurlodesk.Hide(HostActivity? activity) => heard.Add("hidden");

    void IMurlodesk.Show(HostActivity? activity) => heard.Add("shown");

    void IMurlodesk.Destroy() => heard.Add("destroyed");

    private void Open()
    {
        var isAnswered = false;
        player.Sdk.GetPreparedMurlodesk().ShowPanel(error =>
        {
            heard.Add(error.GetCode());
            isAnswered = true;
        });
        player.Until(() => isAnswered);
    }
}
