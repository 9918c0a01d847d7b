namespace Helper.Account;

/// <summary>What a bound credential means for a player who wants to switch accounts.</summary>
public enum SwitchOperationType
{
    DifTrelvanID,
    SameAsCurrent,
    DifLoginType,

    /// <summary>The same account and login type, but the session has expired.</summary>
    Unknow,
}
