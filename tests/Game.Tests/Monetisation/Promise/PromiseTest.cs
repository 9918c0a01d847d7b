/*
 * Drives purchases through a running client against local services and then compares the books.
 * The constructor starts the client, brings it through its start in Begin and notes the only
 * player as the buyer. A case uses Order, Buy, RunTo and KillAndStart to reach the moment it is
 * about, then calls ThePromiseHolds, which sets the store's sales against the order book, the
 * balances and the screen. KillAndStart replaces Client, so later steps act on the new one, while
 * logs and buyer carry over from the old one.
 */
using System.Text;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Game.Tests.Monetisation.Promise;

/// <summary>What was paid is credited exactly once, to the account that paid. Every case ends with <see cref="ThePromiseHolds"/>.</summary>
public abstract class PromiseTest : IDisposable
{
    protected const string Pack = "1001", Pass = "20000001", Gift = "gift.starter";
    protected const string Sell = "/teststore/sell", Acknowledge = "/teststore/acknowledge", Purchases = "/teststore/purchases", Consume = "/teststore/consume";
    protected const string Notify = "/pay/gateway/android/app/notify", NotifyPass = "/pay/gateway/android/sub/notify";
    protected const string Create = "/api_createOrder", Finish = "/api_finishOrder", Query = "/api_queryOrder";

    /// <summary>
    /// What a player has before any purchase. Worth is added to it, so a player who bought nothing
    /// must still have exactly these amounts.
    /// </summary>
    private static readonly Amounts Start = new(Keys: 10, Diamonds: 50);

    /// <summary>
    /// One entry for each client started in the case, so that the search for secrets also covers
    /// the lines written before a kill.
    /// </summary>
    private readonly List<LogLines> logs = [];
    private readonly int buyer;

    protected PromiseTest()
    {
        Client = new RunningClient();
        Begin();
        // Taken while only one player exists. It stays the same after a change of account, which
        // is how ThePromiseHolds tells the two players apart.
        buyer = Assert.Single(Client.Services.Game.Players);
    }

    protected static PreparedReply Down => PreparedReply.Status(503);

    protected IReadOnlyList<Sale> Sales => Client.Services.Area<StoreLedger>().Sales;

    protected string BuyersAccount => Client.Services.Publisher.Accounts[0];

    private protected RunningClient Client { get; private set; }

    public void Dispose()
    {
        Client.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Order(string product)
    {
        if (product == Gift)
            SdkMgr.Instance.Pay(41, Gift, 3, "1.99", null);
        else
            TrelvanSDKManager.Instance.PayItem(product);
    }

    /// <summary>Ends in the frame in which the sale is asked for.</summary>
    protected void Buy(string product)
    {
        Order(product);
        Client.SeesSheet();
        Client.TapText("Buy");
    }

    /// <summary>Goes on until the services have answered such a request, and stops before the client hears the answer.</summary>
    protected void RunTo(string path)
    {
        Client.AwaitReplies();
        // The count includes earlier requests, so a path that was already asked ends the loop at
        // once. Otherwise the limit is 100 frames of 0.1 seconds, about 10 seconds of play.
        for (var frame = 0; Client.RequestsFor(path) == 0; frame++)
        {
            Assert.True(frame < 100, $"{path} was never asked.\n{Client.Lines}");
            Client.Step(0.1f);
            Client.AwaitReplies();
        }
    }

    /// <param name="onTheWay">What happens before the library is reached.</param>
    protected void KillAndStart(bool asAnotherAccount, Action? onTheWay = null)
    {
        if (asAnotherAccount)
            Client.Services.Area<AccountArea>().LeaveDevice(BuyersAccount);
        Client = Client.Restart(isKilled: true);
        if (asAnotherAccount)
            TrelvanSession.ForgetStored();
        // Runs between the restart and Begin, so a case can still change what the new client meets
        // on its way up.
        onTheWay?.Invoke();
        Begin();
        Assert.Equal(asAnotherAccount, UserDataManager.Instance.Trelvanid != BuyersAccount);
    }

    /// <summary>Lets the time pass, then reads the store's ledger, the order book and the balances.</summary>
    /// <param name="soldToNext">How many of the sales, the last ones, were made to the other player.</param>
    protected void ThePromiseHolds(int sales, int afterSeconds = 25, int soldToNext = 0)
    {
        Client.Pass(afterSeconds);

        var (game, orders) = (Client.Services.Game, Client.Services.Area<OrderBook>().Orders);
        Assert.Equal(sales, Sales.Count);
        // Both sides are sorted lists, not sets: a missing order, a second order for one sale and
        // an undelivered order each make them differ.
        Assert.Equal(Sales.Select(sale => (sale.OrderId, true)).Order(), orders.Select(order => (order.Id, order.IsDelivered)).Order());
        // With two sales and soldToNext 1, the buyer must hold the worth of the first sale and the
        // other player that of the second. With soldToNext 0 the other player must still have the
        // starting balances.
        Assert.All(game.Players, player =>
            Assert.Equal(Start + Worth(player == buyer ? Sales.SkipLast(soldToNext) : Sales.TakeLast(soldToNext)), game.Balances(player)));
        if (RunningClient.AccountId != BuyersAccount)
            Assert.Equal(soldToNext > 0, UserDataManager.Instance.IsPayUser());

        var own = game.Balances(game.PlayerOf(UserDataManager.Instance.Trelvanid)!.Value);
        Assert.Equal(($"{own.Keys}", $"{own.Diamonds}"), (OnTopBar("Keys"), OnTopBar("Diamonds")));
        // Packs and gifts must have been consumed by now, whereas a subscription may stay owned.
        Assert.DoesNotContain(Sales, sale => sale is { IsOwned: true, IsSubscription: false });
        Assert.All(
            [PurchaseRecordManager.HusheryPurchaseFlag, PurchaseRecordManager.HusheryRestoredFlag],
            key => Assert.Empty(KeyValueStore.GetProtected(key).Trim('{', '}')));
        Assert.False(RunningClient.IsMasked);
        NoSecretLiesOpen();
    }

    /// <summary>
    /// Sums by product. One pack is worth 20 * 2 = 40 diamonds and two are worth 20 * 3 = 60, so
    /// the first counts double. A second pass or gift has no case here and throws.
    /// </summary>
    private static Amounts Worth(IEnumerable<Sale> sales) => sales.CountBy(sale => sale.Product).Aggregate(new Amounts(), (sum, sold) => sum + sold switch
    {
        (Pack, var count) => new Amounts(Diamonds: 20 * (count + 1)),
        (Pass, 1) => new Amounts(Diamonds: 150),
        (Gift, 1) => new Amounts(Keys: 10, Diamonds: 60),
        _ => throw new InvalidOperationException($"{sold} was sold."),
    });

    private static string OnTopBar(string currency) => RunningClient.Find($"Bar/{currency}/Amount").Get<Label>()!.Text;

    private static string ReadShared(string path)
    {
        // The client may still hold these files open, hence the wide sharing. Latin1 turns each
        // byte into one character, so binary files can be searched for plain ASCII text as well.
        using var reader = new StreamReader(File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete), Encoding.Latin1);
        return reader.ReadToEnd();
    }

    private void Begin()
    {
        logs.Add(Client.Lines);
        Client.SeesTheEnd();
        Client.LetAnswersCome();
        // So that the SDK's lines are searched for secrets too.
        TrelvanSDKRunningTimeConfig.ENABLE_LOG = true;
    }

    private void NoSecretLiesOpen()
    {
        // Comes before the files are listed, so that values not yet written are searched too.
        KeyValueStore.Flush();
        var stored = Directory.GetFiles(Folders.PersistentData, "*", SearchOption.AllDirectories).Select(ReadShared);
        // Leaves out the store, the gateway and the paths that end in "Order", such as
        // /api_finishOrder. A secret in any other request fails the case.
        var sentElsewhere = Client.Services.Requests
            .Where(request => !request.Path.StartsWith("/teststore/") && !request.Path.StartsWith("/pay/gateway/") && !request.Path.EndsWith("Order"))
            .Select(request => request.Target + request.Text);
        // Made into a list once; otherwise the files would be read again for each secret.
        var texts = logs.Select(log => log.ToString()).Concat(stored).Concat(sentElsewhere).ToList();

        // The signature is looked for in its escaped form too, because a '+' in it would stand as
        // %2B in an address.
        var secrets = Sales.Select(Client.Services.Area<StoreLedger>().SecretsOf)
            .SelectMany(sale => new[] { sale.Token, sale.Signature, Uri.EscapeDataString(sale.Signature) });
        Assert.All(secrets.Append(GameHttpNet.Instance.PayFinishKey), secret => Assert.DoesNotContain(texts, text => text.Contains(secret)));
    }
}
