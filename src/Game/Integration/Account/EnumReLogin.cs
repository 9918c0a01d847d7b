/// <summary>Why the player logs in to the game server again.</summary>
public enum EnumReLogin
{
    None,

    /// <summary>The server asked for it.</summary>
    KickMaintain,
    SwitchAccount,

    /// <summary>With the account used last.</summary>
    LoginForm,
}
