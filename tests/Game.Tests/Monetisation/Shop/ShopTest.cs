using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Newtonsoft.Json;
using UGUI;

namespace Hushery.Game.Tests.Monetisation.Shop;

/// <summary>The whole client on its home screen, and a player's ways to shop, top-up and offers.</summary>
public abstract class ShopTest : IDisposable
{
    protected const string OffersForm = "UI/Resident/UI/Canvas_Ofertes";

    /// <summary>Lines that every visit and every purchase write at the level of errors.</summary>
    protected static readonly string[] UsualLines = ["GetuserpaymallidStatChack", "==BuyItem==>"];

    private protected RunningClient Client { get; set; } = null!;

    protected static ChargeMoneyForm? Shop => CUIManager.Instance.GetForm<ChargeMoneyForm>(UIFormName.ChargeMoneyForm);
    protected static NewChargeTips? TopUp => CUIManager.Instance.GetForm<NewChargeTips>(UIFormName.NewChargeTips);
    protected static OfertesCtrl? Offers => CUIManager.Instance.GetForm<OfertesCtrl>(OffersForm);

    protected static IEnumerable<ChargeMoneyItemScripte> Packs => Shop!.ChargeMoneyItemScripteList!.OfType<ChargeMoneyItemScripte>();
    protected static ChargeMoneyFreeItemScripte FreeCell => Shop!.ChargeMoneyItemScripteList!.OfType<ChargeMoneyFreeItemScripte>().Single();
    protected static List<ADIteam> Steps => Offers!.OfertesView!.ADIteamList;

    /// <summary>One letter for each step: claimed, next, future.</summary>
    protected static string Ladder => string.Concat(Steps.Select(step =>
        (step.last.ActiveSelf ? "c" : "") + (step.activation.ActiveSelf ? "n" : "") + (step.future.ActiveSelf ? "f" : "")));

    protected static int Player => int.Parse(UserDataManager.Instance.UserData.UserID!);

    public void Dispose()
    {
        Client?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static string TextOf(int id) => CTextManager.Instance.GetText(id);

    protected static ChargeMoneyItemScripte Pack(string id) => Packs.Single(cell => cell.mItemInfo.product_id == id);

    /// <summary>As in "×2 20"; empty for none.</summary>
    protected static string BadgeOf(ChargeMoneyItemScripte cell) => cell.x2value.ActiveSelf ? $"{cell.valueText.Text} {cell.priceText.Text}" : "";

    protected static PreparedReply Data(object? data) => PreparedReply.Status(200, JsonConvert.SerializeObject(new { code = 200, msg = "", data }));

    protected void Start(string scenario = "normal")
    {
        Client = new(scenario);
        Client.SeesTheEnd();
        Client.LetAnswersCome();
    }

    /// <summary>Seconds pass for the client and for the services.</summary>
    protected void Pass(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            Client.Services.Clock.Offset += TimeSpan.FromSeconds(1);
            Client.Pass(1);
        }
    }

    /// <summary>Gives the seconds that it took.</summary>
    protected int PassUntil(Func<bool> condition, int within)
    {
        var seconds = 0;
        for (Client.LetAnswersCome(); !condition(); seconds++)
        {
            Assert.True(seconds < within, $"It has not happened after {within} s. The screen:\n{RunningClient.Text}\n\n{Client.Lines}");
            Pass(1);
        }
        return seconds;
    }

    protected int PassUntilTold(string text, int within) => PassUntil(() => RunningClient.Text.Contains(text), within);

    /// <summary>Answers the store's sheet so, and starts the program again.</summary>
    protected void BuyAndQuit()
    {
        Client.PressOnSheet("Buy and quit");
        Client.Until(() => Loop.HasQuit);
        Client = Client.Restart(isKilled: true);
        Client.SeesTheEnd();
    }

    protected void Tap(string path) => Tap(RunningClient.Find(path));

    protected void Tap(SceneObject target)
    {
        Client.Tap(target);
        Client.LetAnswersCome();
    }

    /// <summary>Taps a balance, sends the hint for newcomers away, and lets the cells come to rest.</summary>
    protected void OpenShop(string balance = "Diamonds")
    {
        Tap("Bar/" + balance);
        Assert.NotNull(Shop);
        Client.Pass(2);
        if (RunningClient.Text.Contains("Have a look"))
            Tap(RunningClient.FindText("Have a look"));
    }

    protected void CloseShop() => Tap("Header/Close");

    protected void OpenOffers()
    {
        Client.Lua("logic.UIMgr:Open('Offers')");
        Client.LetAnswersCome();
        Client.Step(0.3f);
    }

    protected void OpenTopUp(int currency, int missing)
    {
        Client.Lua($"require('frame.wallet').TellShortage({currency}, {missing})");
        Client.LetAnswersCome();
        Client.Step(0.6f);
    }

    /// <summary>The server and the top bar both show these balances.</summary>
    protected void Has(int keys, int diamonds)
    {
        Client.Step(1);
        Assert.Equal(new Amounts(keys, diamonds), Client.Services.Game.Balances(Player));
        Assert.Equal(($"{keys}", $"{diamonds}"), (Shown("Keys"), Shown("Diamonds")));

        static string Shown(string balance) => RunningClient.Find($"Bar/{balance}/Amount").Get<Label>()!.Text;
    }
}
