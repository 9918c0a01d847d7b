using Hushery.Engine;

/// <summary>The session of a guest.</summary>
[ScriptVisible]
public class TouristLoginInfo
{
    public string? token;
}
