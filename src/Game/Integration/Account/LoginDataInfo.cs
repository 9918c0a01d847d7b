using Hushery.Engine;

/// <summary>One login with an outside account.</summary>
[ScriptVisible]
public class LoginDataInfo
{
    public string? UserId;

    /// <summary>Lets its holder in. Never logged or shown.</summary>
    public string? Token;
    public string? Email;
    public string? UserName;
    public string? UserImageUrl;

    /// <summary>1 for a login with the publisher's account.</summary>
    public int OpenType;
}
