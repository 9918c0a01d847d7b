namespace Hushery.Engine;

/// <summary>What the elements on an object answer together, along axis 0 (width) or 1 (height).</summary>
public static class LayoutSizes
{
    private static readonly Func<ILayoutElement, float>[]
        min = [static e => e.MinWidth, static e => e.MinHeight],
        preferred = [static e => e.PreferredWidth, static e => e.PreferredHeight],
        flexible = [static e => e.FlexibleWidth, static e => e.FlexibleHeight];

    public static float Min(RectTransform rect, int axis) => Ask(rect, min[axis]);

    /// <summary>Never below the minimum.</summary>
    public static float Preferred(RectTransform rect, int axis) => Math.Max(Min(rect, axis), Ask(rect, preferred[axis]));

    public static float Flexible(RectTransform rect, int axis) => Ask(rect, flexible[axis]);

    // The highest priority that has an opinion answers; among equals the largest value.
    private static float Ask(RectTransform rect, Func<ILayoutElement, float> question)
    {
        var answer = 0f;
        var priority = int.MinValue;
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].IsActive || element.LayoutPriority < priority)
                continue;
            var value = question(element);
            if (value < 0)
                continue;
            answer = element.LayoutPriority > priority ? value : Math.Max(answer, value);
            priority = element.LayoutPriority;
        }
        return answer;
    }
}
