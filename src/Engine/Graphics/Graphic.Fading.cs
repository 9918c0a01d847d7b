using System.Collections;

namespace Hushery.Engine;

public abstract partial class Graphic
{
    private Color tint = Color.White;
    private RoutineHandle? fade;

    /// <summary>Multiplied into the mesh's colours when it is drawn, without filling it anew.</summary>
    public Color Tint
    {
        get => tint;
        set
        {
            if (value == tint)
                return;
            tint = value;
            MarkChanged();
        }
    }

    /// <summary>Moves the tint to a colour, over some seconds of unscaled time.</summary>
    public void CrossFadeColor(Color target, float seconds)
    {
        StopRoutine(fade);
        if (seconds > 0 && IsActive && target != tint)
            fade = StartRoutine(Fade(target, seconds));
        else
            Tint = target;
    }

    public void CrossFadeAlpha(float alpha, float seconds) => CrossFadeColor(tint.WithAlpha(alpha), seconds);

    private IEnumerator Fade(Color target, float seconds)
    {
        var start = tint;
        for (float passed = 0; passed < seconds; passed += Time.UnscaledFrameTime)
        {
            Tint = Color.Lerp(start, target, passed / seconds);
            yield return null;
        }
        Tint = target;
    }
}
