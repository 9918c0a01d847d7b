using Hushery.Engine;

namespace StoryEditor;

/// <summary>The tuning of a story list. Distances with 0 lie above the viewport, those with 1 below it.</summary>
[ScriptVisible]
public class BubbleLayoutInitParam
{
    /// <summary>An item wholly beyond this distance is recycled.</summary>
    public float mDistanceForRecycle0 = 300, mDistanceForRecycle1 = 300;

    /// <summary>Items are added until they reach this far.</summary>
    public float mDistanceForNew0 = 200, mDistanceForNew1 = 200;

    /// <summary>Smoothing time of a snap, in seconds.</summary>
    public float mSmoothDumpRate = 0.3f;

    /// <summary>The remaining distance at which a snap ends.</summary>
    public float mSnapFinishThreshold = 0.01f;

    /// <summary>The speed below which the list snaps, in units for each second.</summary>
    public float mSnapVecThreshold = 145;

    /// <summary>Assumed for items that were never shown, spacing included. The nearer the truth, the steadier the scroll bar.</summary>
    public float mItemDefaultWithPaddingSize = 20;

    public static BubbleLayoutInitParam CopyDefaultInitParam() => new();

    internal BubbleLayoutInitParam Copy() => (BubbleLayoutInitParam)MemberwiseClone();
}
