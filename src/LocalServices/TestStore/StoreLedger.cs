using System.Security.Cryptography;

namespace Hushery.LocalServices;

/// <summary>What the test store has sold, and to which device. It knows nothing of accounts or balances.</summary>
public sealed partial class StoreLedger : ServiceArea
{
    // A payment that lies further ahead than one can was begun by a clock that has since been put back.
    private static readonly string AllSales =
        $"""
        SELECT order_id, device, product, payload, is_direct, time, is_acknowledged, pays NOT BETWEEN @Now + 1 AND @Now + {SecondsToPayLater} AS is_paid,
            ends IS NOT NULL AS is_subscription, NOT is_ended AND coalesce(ends > @Now, 1) AS is_owned
        FROM sales
        """;

    internal StoreLedger(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>Of all devices, oldest first.</summary>
    public IReadOnlyList<Sale> Sales => Store.Use(() => Db.Query<Sale>($"{AllSales} ORDER BY rowid", new { Now }).ToArray());

    // "pays" is when the money arrives: 0 for at once, which no clock that is set back undoes. "ends" is when a subscription is over.
    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS sales (
            order_id TEXT PRIMARY KEY, device TEXT NOT NULL, request TEXT NOT NULL, product TEXT NOT NULL, payload TEXT NOT NULL,
            is_direct INTEGER NOT NULL, time INTEGER NOT NULL, pays INTEGER NOT NULL, ends INTEGER,
            is_acknowledged INTEGER NOT NULL DEFAULT 0, is_ended INTEGER NOT NULL DEFAULT 0, UNIQUE (device, request));
        """;

    private ReceiptSigner Signer => Area<ReceiptSigner>();

    /// <summary>A sale's token and signature as they are now, for tests that look for them where they must not be.</summary>
    internal (string Token, string Signature) SecretsOf(Sale sale) => Store.Use(() => (Signer.TokenOf(sale.OrderId), Signer.Sign(ReceiptOf(sale))));

    /// <summary>Null unless the token is that sale's.</summary>
    internal Sale? Find(string orderId, string token) =>
        Secrets.AreEqual(token, Signer.TokenOf(orderId))
            ? Db.QuerySingleOrDefault<Sale>($"{AllSales} WHERE order_id = @orderId", new { orderId, Now })
            : null;

    internal bool IsSignatureOf(Sale sale, string signature) => Signer.HasSigned(ReceiptOf(sale), signature);

    /// <summary>The device owns it no longer, and can buy the product again.</summary>
    internal void End(Sale sale) => Db.Execute("UPDATE sales SET is_ended = 1 WHERE order_id = @OrderId", sale);

    private IEnumerable<Sale> OwnedBy(string device) =>
        Db.Query<Sale>($"{AllSales} WHERE device = @device AND NOT is_ended ORDER BY rowid", new { device, Now }).Where(sale => sale.IsOwned);

    private Sale? MadeBy(string device, string request) =>
        Db.QuerySingleOrDefault<Sale>($"{AllSales} WHERE device = @device AND request = @request", new { device, request, Now });

    private Sale Add(string device, string request, Product product, string payload, bool isDirect, long pays)
    {
        Db.Execute(
            """
            INSERT INTO sales (order_id, device, request, product, payload, is_direct, time, pays, ends)
            VALUES (@orderId, @device, @request, @Id, @payload, @isDirect, @time, @pays, @ends)
            """,
            new
            {
                orderId = "TEST." + RandomNumberGenerator.GetString("0123456789", 20),
                device, request, product.Id, payload, isDirect, pays,
                time = Store.Time.ToUnixTimeMilliseconds(),
                ends = product.IsSubscription ? Math.Max(pays, Now) + product.Days * TimeSpan.SecondsPerDay : (long?)null,
            });
        return MadeBy(device, request)!;
    }

    private string ReceiptOf(Sale sale) => ServiceJson.Write(new Receipt(
        sale.OrderId, Services.Options.Package, sale.Product, sale.Time, sale.IsPaid ? Receipt.Paid : Receipt.Pending, sale.Payload,
        Signer.TokenOf(sale.OrderId)));
}
