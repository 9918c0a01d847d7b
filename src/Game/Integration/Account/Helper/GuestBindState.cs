namespace Helper.Account;

/// <summary>Whether a device leads into the account, and whether it is this one.</summary>
public enum GuestBindState
{
    NONE,
    BIND_CURRENT_DEVICE,
    BIND_NO_CURRENT_DEVICE,
}
