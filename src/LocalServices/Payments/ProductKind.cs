namespace Hushery.LocalServices;

internal enum ProductKind
{
    DiamondPack = 1,
    KeyPack,
    Subscription,

    /// <summary>A subscription's pass as a consumable, for a second account on a device that owns the subscription.</summary>
    LinkedPass,

    /// <summary>Settles a debt: it is booked and gives nothing.</summary>
    Repayment,

    /// <summary>Sold on the direct road alone, and offered until it is bought.</summary>
    Gift,
}
