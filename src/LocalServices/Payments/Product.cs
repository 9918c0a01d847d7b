using System.Globalization;

namespace Hushery.LocalServices;

/// <summary>One entry of the catalogue. Its id is that of its card, of its store product and of its shop item.</summary>
internal sealed record Product
{
    public string Id { get; init; } = "";

    /// <summary>What a game order is made for. A pack's is its id.</summary>
    public int ShopId
    {
        get => field == 0 && IsPack ? Number ?? 0 : field;
        init;
    }

    public ProductKind Kind { get; init; }

    public string Name { get; init; } = "";

    /// <summary>In US dollars.</summary>
    public decimal Price { get; init; }

    public decimal OldPrice { get; init; }

    public int Keys { get; init; }

    public int Diamonds { get; init; }

    /// <summary>The percentage that a pack gives on top from its second purchase on.</summary>
    public int Ratio { get; init; }

    /// <summary>How long a pass is held.</summary>
    public int Days { get; init; }

    /// <summary>The id of the subscription that a linked pass stands in for.</summary>
    public string? Subscription { get; init; }

    public int Icon { get; init; }

    /// <summary>The attribution event of its first purchase. The client has other events under 8, 12 and 13.</summary>
    public int AfCode { get; init; }

    public bool IsRecommended { get; init; }

    public int? Number => int.TryParse(Id, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    public bool IsPack => Kind is ProductKind.DiamondPack or ProductKind.KeyPack;

    public bool IsSubscription => Kind == ProductKind.Subscription;

    public bool HasCard => Kind != ProductKind.Gift;

    /// <summary>The subscription that its buyer comes to hold, if any.</summary>
    public string? Pass => IsSubscription ? Id : Subscription;

    public Amounts Amounts => new(Keys, Diamonds);

    public Amounts Rebate => new(Keys * Ratio / 100, Diamonds * Ratio / 100);

    public string PriceText => Write(Price);

    public bool IsSound =>
        Id != "" && Enum.IsDefined(Kind) && this is { Price: > 0, Keys: >= 0, Diamonds: >= 0, Ratio: >= 0, AfCode: not (8 or 12 or 13) }
        && (Pass == null || Days > 0) && (Kind != ProductKind.Gift || ShopId > 0);

    public static string Write(decimal price) => price.ToString("0.00", CultureInfo.InvariantCulture);

    /// <summary>A pack's first purchase counts twice.</summary>
    public Amounts Gives(bool isFirst) => Amounts + (IsPack && isFirst ? Amounts : Rebate);
}
