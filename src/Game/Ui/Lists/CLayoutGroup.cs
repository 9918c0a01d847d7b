using Hushery.Engine;

/// <summary>The base of the game's own layout groups.</summary>
[ScriptVisible]
public abstract class CLayoutGroup : LayoutGroup
{
    public Padding padding
    {
        get => Padding;
        set => Padding = value;
    }

    public TextAlignment childAlignment
    {
        get => ChildAlignment;
        set => ChildAlignment = value;
    }

    public RectTransform rectTransform => RectTransform;
}
