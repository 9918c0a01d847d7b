using System.Numerics;

namespace Hushery.Engine;

/// <summary>Decides which of the graphics under a pointer is hit.</summary>
internal static class HitTest
{
    private static readonly List<RaycastHit> hits = [];

    /// <summary>The topmost graphic under the pointer, of all raycasters.</summary>
    public static RaycastHit First(PointerEvent e)
    {
        hits.Clear();
        for (var i = 0; i < Raycaster.Active.Count; i++)
        {
            var raycaster = Raycaster.Active[i];
            if (EventSystem.Modal is { } modal && raycaster.Transform != modal.Transform && !raycaster.Transform.IsBelow(modal.Transform))
                continue;
            try
            {
                raycaster.Raycast(e, hits);
            }
            catch (Exception failure)
            {
                raycaster.LogFailure(failure, nameof(Raycaster.Raycast));
            }
        }
        RaycastHit first = default;
        for (var i = 0; i < hits.Count; i++)
            if (hits[i].Object.Exists() && (first.Object == null || Compare(first, hits[i]) < 0))
                first = hits[i];
        return first;
    }

    /// <summary>Counts the controls under this one as new, by the last look: the click may take it away.</summary>
    public static void RenewBelow(SceneObject control)
    {
        for (var i = 0; i < hits.Count; i++)
            if (PointerDispatch.FindHandler<IPointerClick>(hits[i].Object) is { } other && other != control && !control.Transform.IsBelow(other.Transform))
                Arrivals.Add(other.Transform);
    }

    /// <summary>Below 0 when <paramref name="a"/> is painted before, and so lies under, <paramref name="b"/>.</summary>
    public static int Compare(RaycastHit a, RaycastHit b) =>
        a.Object?.Get<Graphic>() is { } below && b.Object?.Get<Graphic>() is { } above ? DrawOrder.Compare(below, above) : 0;

    /// <summary>Whether the filters on the graphic's object and above let the pointer reach it.</summary>
    public static bool FiltersAgree(Graphic graphic, Vector2 screen, Camera? camera)
    {
        var groupsCount = true;
        for (var t = graphic.Transform; t != null; t = t.Parent)
        {
            var components = t.SceneObject.Components;
            for (var i = 0; i < components.Count; i++)
            {
                var component = components[i];
                if (component is not (Group or IHitFilter) || !component.IsActive || component is IClip && !graphic.Maskable)
                    continue;
                if (component is IHitFilter filter && !filter.AcceptsHit(screen, camera))
                    return false;
                if (component is not Group group || !groupsCount)
                    continue;
                if (!group.BlocksHits)
                    return false;
                groupsCount = !group.IgnoreParents;
            }
        }
        return true;
    }
}
