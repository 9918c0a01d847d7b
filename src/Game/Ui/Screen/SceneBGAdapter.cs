using Hushery.Engine;

/// <summary>Gives a background picture its native size, larger by as much as the screen is taller than the design.</summary>
[ScriptVisible]
public class SceneBGAdapter : Component
{
    private const float width = 750, height = 1334;

    public void ChangeBGSize(Image bg)
    {
        if (bg.OverrideSprite is not { } sprite)
            return;

        var rect = bg.RectTransform;
        rect.AnchorMax = rect.AnchorMin;
        rect.SizeDelta = sprite.Rect.Size / bg.PixelsPerUnit * (Screen.Height / (Screen.Width / width * height));
    }
}
