/// <summary>What the back button makes of a form.</summary>
public enum EnumUIStyle
{
    Null = -1,
    None,
    CommonUI,
    TwoUI,
    PopWindowUI,
    StoryUI,
    Special,
}
