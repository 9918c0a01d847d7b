namespace Hushery.DeviceServices;

/// <summary>How a call to the store ended, numbered as its billing responses are.</summary>
internal enum StoreResult
{
    Ok = 0,
    Unreachable = 2,
    Unavailable = 3,
    UnknownProduct = 4,
    Declined = 6,
    AlreadyOwned = 7,
    NotOwned = 8,
    Cancelled = -1005,
}
