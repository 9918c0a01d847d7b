/*
 * Keeps the list's elements in step with its layout by passing them between used, which holds
 * those showing an index, and an idle store that the subclass provides. LayOutAnew turns every
 * element idle and rebuilds through ProcessElements, while UpdateElementsScroll only exchanges
 * what a scroll moved out of or into view. Both end in CreateElement, which prefers an idle
 * element to a new copy of the template.
 */
using Hushery.Engine;

namespace UGUI;

public abstract partial class ElementList<TElement>
{
    protected abstract IEnumerable<TElement> Idle { get; }
    protected abstract void PutIdle(TElement element);
    protected abstract TElement? TakeIdle();
    protected abstract void ClearIdle();

    protected abstract void Enable(TElement element, int index, stRect rect);

    /// <summary>Has the owner fill the element.</summary>
    protected abstract void Announce(int index, TElement? element);

    /// <summary>Elements keep standing while they are handed out again, and only the rest is hidden.</summary>
    protected void LayOutAnew()
    {
        foreach (var element in used)
            PutIdle(element);
        used.Clear();
        ProcessElements();
        ProcessUnUsedElement();
    }

    protected virtual TElement? CreateElement(int index, stRect rect)
    {
        var element = TakeIdle() ?? CopyTemplate();
        if (element != null)
        {
            Enable(element, index, rect);
            // Added before the owner is told, so that GetElemenet already finds the element while
            // it is being filled.
            used.Add(element);
            myForm?.sgameGraphicRaycaster?.RefreshSceneObject(element.SceneObject);
        }

        // An exception from the owner is logged and the caller's loop goes on to the next index.
        // Without a template the owner is still told, with null.
        try
        {
            Announce(index, element);
        }
        catch (Exception e)
        {
            LogFailure(e, $"element {index}");
        }

        return element;
    }

    /// <summary>Moves the elements to what came into view. Answers whether there was anything new.</summary>
    protected bool UpdateElementsScroll()
    {
        var position = Position;
        if (position == m_contentLastAnchoredPosition)
            return false;

        m_contentLastAnchoredPosition = position;
        // Comes before the loop, so that elements just scrolled out serve the new indices and
        // fewer copies are made.
        RecycleOutOfView();
        var hasCreated = false;
        for (var i = FirstInView(); i < count && !IsBeyondView(rects[i]); i++)
        {
            if (!IsRectInScrollArea(rects[i]) || GetElemenet(i) != null)
                continue;
            CreateElement(i, rects[i]);
            hasCreated = true;
        }

        return hasCreated;
    }

    /// <summary>Hides what is idle but still visible.</summary>
    private void ProcessUnUsedElement()
    {
        foreach (var element in Idle)
            element.Disable();
    }

    private void RecycleOutOfView()
    {
        var kept = 0;
        // Closes the gaps in place and keeps the order: if the first of four elements leaves, the
        // others move to slots 0 to 2 and the last slot is cut off.
        for (var i = 0; i < used.Count; i++)
        {
            var element = used[i];
            if (IsRectInScrollArea(element.m_rect) || element.m_indexInlist == m_currentDraggedElementIndex)
            {
                used[kept++] = element;
                continue;
            }

            element.Disable();
            PutIdle(element);
        }

        used.RemoveRange(kept, used.Count - kept);
    }

    private TElement? CopyTemplate()
    {
        if (!template.Exists())
            return null;

        var copy = SceneObject.Copy(template, ContentRect);
        MyUtils.ResetTransform(copy.Transform);
        InitializeComponent(copy);
        return copy.Get<TElement>();
    }
}
