/// <summary>An opened message.</summary>
public class ReadEmaillList : EmailItemInfo
{
    public string? sign_name;
    public string? button_name;
}
