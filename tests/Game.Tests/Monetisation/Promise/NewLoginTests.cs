/*
 * Changes the account, or logs in again, while a purchase is held up at one of its steps. The
 * tests block a request, buy, clear the alert with Confirm, switch the login and lift the block;
 * ThePromiseHolds then checks that nothing is lost or sold twice. They also settle whose account
 * the late requests name and who is told of the result.
 */
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Promise;

/// <summary>Another login in the middle of a purchase, in one run.</summary>
public sealed class NewLoginTests : PromiseTest
{
    [Theory]
    [InlineData(Pack, Notify)]
    [InlineData(Pass, NotifyPass)]
    public void ASwitchWhileTheGatewayIsDownLeavesThePurchaseToItsBuyer(string product, string path)
    {
        Client.Services.PrepareStanding(path, Down);
        Buy(product);
        Client.Confirm();
        Client.Glide();
        Client.SwitchTo("Google", "Ann");
        // Without a real change of account, the comparison at the end would prove nothing.
        Assert.NotEqual(BuyersAccount, RunningClient.AccountId);
        Client.Services.TakeAway(path);

        ThePromiseHolds(sales: 1, afterSeconds: 50);
        // The last request is the one that got through. A pack is still reported for its buyer,
        // but a subscription names the account that is logged in by then.
        Assert.Equal(product == Pack ? BuyersAccount : RunningClient.AccountId, Client.Services.Requests.Last(request => request.Path == path).Parameter("trelvanid"));
    }

    [Fact]
    public void OnlyTheBuyerHearsOfAPurchaseThatIsFinishedAfterASwitch()
    {
        const string FirstAction = "/api_saveFirstActionLog";
        const int Thanks = 152;
        Client.Services.PrepareStanding(Notify, Down);
        Buy(Pack);
        Client.Confirm();
        Client.Glide();
        Client.SwitchTo("Google", "Ann");
        // Taken after the switch and before Notify works again. Equal counts later mean that
        // finishing the purchase sent neither request under the other player's login.
        var before = (Client.RequestsFor(Query), Client.RequestsFor(FirstAction));
        Client.Services.TakeAway(Notify);
        ThePromiseHolds(sales: 1, afterSeconds: 50);
        Assert.Equal(before, (Client.RequestsFor(Query), Client.RequestsFor(FirstAction)));

        // The thanks were held back from the other player and must appear once the buyer returns,
        // without another sale.
        Client.SwitchTo(RunningClient.ThisDevice);
        Client.Sees(CTextManager.Instance.GetText(Thanks));
        ThePromiseHolds(sales: 1);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void APackThatAnotherPlayerHasLeftUnfinishedCanBeBought(int secondsAfterTheSwitch)
    {
        Client.Services.PrepareStanding(Notify, Down);
        Buy(Pack);
        Client.Confirm();
        Client.Glide();
        Client.SwitchTo("Google", "Ann");
        Client.LetAnswersCome();
        // Tries the second purchase both right after the switch and twenty seconds later, when the
        // client has had time to retry the first.
        Client.Pass(secondsAfterTheSwitch);
        Client.Services.TakeAway(Notify);

        Buy(Pack);
        // Both packs must be delivered: one to the first buyer and one to the player who came
        // after.
        ThePromiseHolds(sales: 2, soldToNext: 1);
    }

    [Fact]
    public void ANewStartOfTheSdkTakesTheMaskAway()
    {
        Buy(Pack);
        RunTo(Acknowledge);
        // Logs in again while the purchase is under way and its mask is up. The mask must go, yet
        // the purchase must still finish.
        TrelvanSDKManager.Instance.AutoLogin();
        Client.LetAnswersCome();
        Assert.False(RunningClient.IsMasked);

        ThePromiseHolds(sales: 1, afterSeconds: 30);
    }

    [Fact]
    public void ALoginThatExpiresUnderADirectPurchaseCanBeRenewed()
    {
        // Just one reply says that the login has expired, so Finish works again after the renewal.
        Client.Services.Prepare(Finish, PreparedReply.Code(280, "Expired."));
        Buy(Gift);
        Client.Sees("Expired.");
        UIAlertMgr.Tell("Another message.");
        // One confirmation is for the expiry and one for the other message. Both must be closed
        // before the login form can be used.
        Client.Confirm();
        Client.Confirm();
        Client.Glide();
        Client.Tap(RunningClient.Shown<LoginForm>().Single().btnDeviceLogin.SceneObject);
        Client.SeesANewStart();

        ThePromiseHolds(sales: 1, afterSeconds: 3);
    }
}
