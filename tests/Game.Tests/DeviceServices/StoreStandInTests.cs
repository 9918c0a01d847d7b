/*
 * Buys products through the SDK's payment client and compares three things: the answer the caller
 * gets, the sales in the local store's ledger and the state of the sheet. Buy opens the store's
 * page, a test presses one of its buttons, and Note collects the code with the purchase, if any.
 * Most cases need the client to run for half a second before the answer can be read.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Game.Tests.DeviceServices;

/// <summary>The test store as one connection of the SDK meets it.</summary>
public sealed class StoreStandInTests : IDisposable
{
    private readonly RunningClient client = new();
    private readonly List<(string Code, TrelvanIAPPurchase? Purchase)> answers = [];
    private readonly IAPClient store;

    public StoreStandInTests()
    {
        client.SeesTheEnd();
        store = Connect();
    }

    private IReadOnlyList<Sale> Sales => client.Services.Area<StoreLedger>().Sales;

    public void Dispose() => client.Dispose();

    /// <summary>
    /// Code "0" alone doesn't mean paid: "Pay later" gives it too, and only the purchase's state, 2
    /// instead of 0, tells them apart. A null state means that no purchase came with the answer.
    /// </summary>
    [Theory]
    [InlineData("Buy", "0", 0)]
    [InlineData("Pay later", "0", 2)]
    [InlineData("Cancel", "-3", null)]
    [InlineData("Decline the card", "6", null)]
    public void ThePageEndsWithOneActivityResultAndOneAnswer(string action, string code, int? state)
    {
        var results = 0;
        HostActivityBridge.AddActivityResultListener((_, _, _) => results++);

        Buy("1002");
        client.SeesSheet("Test store: nothing is charged");
        Assert.Contains("$4.99", RunningClient.SheetText);
        client.PressOnSheet(action);
        client.Run(0.5f);

        var answer = Assert.Single(answers);
        Assert.Equal((code, state, 1), (answer.Code, answer.Purchase?.GetState(), results));
        // After a cancel or a declined card both sides are null, so this also checks that no sale
        // was made.
        Assert.Equal(Sales.SingleOrDefault()?.OrderId, answer.Purchase?.GetOrderId());
    }

    [Fact]
    public void ASaleWhoseReplyIsLostIsMadeOnceAndWhatIsOwnedOrUnknownOpensNoPage()
    {
        // The sale reaches the ledger but its reply breaks off. The buyer must still get "0", and
        // the ledger must not show a second sale.
        client.Services.Prepare("/teststore/sell", PreparedReply.CutBody);
        Buy("1001");
        client.PressOnSheet("Buy");
        // The product just bought gives "7", the other two give "4". None of them may open a page.
        foreach (var product in new[] { "1001", "9999", "gift.starter" })
        {
            client.Run(0.5f);
            Buy(product);
        }
        client.Run(0.5f);

        Assert.Equal(["0", "7", "4", "4"], answers.Select(answer => answer.Code));
        Assert.Single(Sales);
        Assert.False(SystemSheet.IsUp);
    }

    [Fact]
    public void ADestroyedConnectionHearsNothingAndAnotherFindsItsSale()
    {
        Buy("1001");
        client.SeesSheet();
        // The connection goes while its page is open. The page can still make the sale, but the
        // answer has nobody to go to; a later connection finds the purchase by asking.
        store.Destroy();
        client.PressOnSheet("Buy");
        client.Run(0.5f);
        Assert.Empty(answers);

        Connect().QueryPurchases(Note);
        client.Run(0.5f);
        Assert.Equal("1001", Assert.Single(answers).Purchase?.GetSku());
    }

    [Fact]
    public void BuyAndQuitEndsTheProgramAfterTheSaleAndBeforeTheAnswer()
    {
        Buy("1001");
        // No frame is run after this press, so the checks see the moment of quitting: the sale is
        // paid and the answer is still outstanding.
        client.PressOnSheet("Buy and quit");

        Assert.True(Loop.HasQuit);
        Assert.True(Assert.Single(Sales).IsPaid);
        Assert.Empty(answers);
    }

    [Fact]
    public void WithRealServersTheSetUpFails()
    {
        // The connection from the constructor was made before this, so the test opens another one
        // for the set-up.
        DeviceStandIns.Install(null);
        Connect().Init(error => Note(error, null));
        client.Run(0.5f);

        Assert.Equal("3", Assert.Single(answers).Code);
    }

    private static IAPClient Connect() => new(TrelvanPaymentType.GooglePlay, TrelvanConfigurationManager.SharedInstance().GetConfiguration());

    private void Buy(string product) => store.PurchaseFlow(product, 1, "inapp", "", "{}", "", Note);

    /// <summary>
    /// Single throws on an empty list or on several purchases, so an answer carries either no list
    /// or exactly one purchase.
    /// </summary>
    private void Note(TrelvanError error, List<TrelvanIAPPurchase>? purchases) => answers.Add((error.GetCode(), purchases?.Single()));
}
