/// <summary>The session of a guest.</summary>
public class TouristLoginInfo
{
    public string? token;
}
