using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Trelvan.SDK.Modules.Account;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Accounts;

/// <summary>A player whose progress must follow the account, and the check that it has.</summary>
public abstract class AccountRoad : IDisposable
{
    protected const int Book = 1;
    protected const string Member = "/ums/member/", Check = Member + "binding/platform", Create = Member + "platform",
        Login = Member + "access_token/platform", Bind = Member + "binding/with_platform", Bindings = Member + "binding", GameLogin = "/api_login";

    private readonly Dictionary<int, Standing> expected = [];
    private RunningClient? client;

    private protected RunningClient Client => client!;

    protected LocalServer Services => Client.Services;

    protected int Player => Services.Game.PlayerOf(AccountId)!.Value;

    /// <summary>The line whose second option was paid for last.</summary>
    protected int PaidLine { get; private set; }

    public void Dispose()
    {
        client?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static string TextOf(int id) => CTextManager.Instance.GetText(id);

    protected void Start(string scenario = "normal") => client = new RunningClient(scenario);

    protected void Restart(string? device = null, bool isKilled = false) => client = Client.Restart(device, isKilled);

    /// <summary>Starts a player who has read into a chapter and paid for a choice. Gives the account.</summary>
    protected string StartAsReader()
    {
        Start();
        Client.SeesTheEnd();
        PayForAChoice();
        return AccountId;
    }

    /// <summary>Starts a player who is quicker to come by, and can be told from a new one too. Gives the account.</summary>
    protected string StartAsSaver(string scenario = "normal")
    {
        Start(scenario);
        Services.Game.PlayerAdded += Enrich;
        Client.SeesTheEnd();
        Services.Game.PlayerAdded -= Enrich;
        Expect(Player);
        return AccountId;

        void Enrich(int player)
        {
            Services.Game.SetBalances(player, new(Keys: 7, Diamonds: 230));
            Services.Area<ReadingArea>().SetFinished(player, book: 2, chapters: 1);
        }
    }

    protected void PayForAChoice()
    {
        Client.OpenChapter(Book);
        Client.ReadToPaidChoice();
        PaidLine = Client.Line!.dialogid;
        var left = Balances.Diamonds - Client.Line.requirement2;
        Client.Choose(2);
        Assert.Equal(left, Services.Game.Balances(Player).Diamonds);
        LeaveChapter();
    }

    protected void LeaveChapter()
    {
        Client.Tap("Header/Back");
        Client.Glide();
        Expect(Player);
    }

    /// <summary>Enters the code on the page that moves an old player. Gives what the page says then.</summary>
    protected string Enter(string code)
    {
        var page = HttpTransport.Shared.Send(new("POST", $"{Services.Address}/event/semigration/index?code={code}"));
        Client.Run(0.1f);
        return page.Text;
    }

    /// <summary>From now on the player has to stay as the services know him.</summary>
    protected void Expect(int player) => expected[player] = StandingOf(player);

    /// <summary>Makes an account for a Google person, and comes back to the device's.</summary>
    protected string AccountOf(string name)
    {
        var (own, before) = (AccountId, Services.Publisher.Accounts.Count);
        Client.SwitchTo("Google", name);
        var made = AccountId;
        Client.SwitchTo(ThisDevice);
        Assert.Equal((own, before + 1), (AccountId, Services.Publisher.Accounts.Count));
        return made;
    }

    /// <summary>The promise: everything belongs to this account, nobody has lost or gained anything, and the game is free to go on.</summary>
    protected void IsWholly(string account)
    {
        Client.Lua("require('frame.frame').Show('Library') logic.UIMgr:Close('SwitchAccount') logic.UIMgr:Close('Account')");
        var tokenHolder = "";
        GameHttpNet.Instance.GetUserInfo(reply => tokenHolder = JsonHelper.JsonToObject<HttpInfoReturn<UserInfoCont>>((string)reply!)!.data!.userinfo!.uid);
        Client.Until(() => TrelvanSDKManager.Instance.UserInfo.ContainsKey("TrelvanID"));
        Client.Pass(1);

        Assert.All([TrelvanSession.currentSession!.GetTrelvanId(), TrelvanSDKManager.Instance.UserInfo["TrelvanID"], AccountId], id => Assert.Equal(account, id));
        Assert.Equal(($"{Player}", $"{Player}"), (tokenHolder, UserDataManager.Instance.UserData.UserID));
        var kept = Services.Game.Balances(Player);
        Assert.Equal(($"{kept.Keys}", $"{kept.Diamonds}"), (TopBar("Keys"), TopBar("Diamonds")));

        var newcomer = new Standing(new(Keys: 10, Diamonds: 50), (0, 0), (0, 0));
        Assert.All(Services.Game.Players, player => Assert.Equal(expected.GetValueOrDefault(player, newcomer), StandingOf(player)));

        Assert.DoesNotContain(Shown<BaseUIForm>(), form => form is LoginForm or LaunchLoadingForm or AlertForm or NetworkAlertForm or MigrationAccountForm);
        Assert.Equal((false, false, 1f), (IsMasked, SystemSheet.IsVisible, Time.Scale));
        KeepsSecret(TestPassword, UserDataManager.Instance.Accesskey, GameHttpNet.Instance.TOKEN);

        static string TopBar(string currency) => Find($"Bar/{currency}/Amount").Get<Label>()!.Text;
    }

    /// <summary>Neither these nor any token that the services were sent is in the log, or in the clear on the device.</summary>
    protected void KeepsSecret(params string[] secrets)
    {
        KeyValueStore.Flush();
        var written = Client.Lines + StoredText.Below(Folders.PersistentData);
        var sent = Services.Requests.SelectMany(request => new[]
        {
            request.Header("token"), request.Header("access-token"),
            JsonHelper.JsonToObject<Dictionary<string, string>>(request.Parameter("platform_token"))?.GetValueOrDefault("token") ?? "",
        });
        Assert.All(secrets.Concat(sent).Where(secret => secret != "").Distinct(), secret => Assert.DoesNotContain(secret, written));
    }

    private Standing StandingOf(int player) =>
        new(Services.Game.Balances(player), Services.Area<ReadingArea>().PlaceOf(player, Book), Services.Area<ReadingArea>().PlaceOf(player, 2));

    private sealed record Standing(Amounts Balances, (int, int) InFirstBook, (int, int) InSecondBook);
}
