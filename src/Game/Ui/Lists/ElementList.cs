using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>
/// What both kinds of lists have in common: they fill the content of a scroll view with copies of one template and show
/// each for an index. In optimised mode there are elements only for the indices in view.
/// </summary>
public abstract partial class ElementList<TElement> : CUIComponent where TElement : ListElement
{
    private const int MostInTemplate = 1000;

    // Equal to no position that a content can have.
    private static readonly Vector2 NoPosition = new(16777215);

    [Setting] public ScrollView? m_scrollRect;
    [Setting] public Scrollbar? m_scrollBar;
    [Setting] public bool m_useOptimized;

    /// <summary>Centres elements that don't fill the view.</summary>
    [Setting] public bool m_autoCenteredElements;

    /// <summary>Single rows and columns are centred across their direction, too.</summary>
    [Setting] public bool m_autoCenteredBothSides;

    /// <summary>Seconds that an animated move takes.</summary>
    [Setting] public float m_fSpeed = 0.2f;

    public Vector2 m_scrollAreaSize;
    public Vector2 m_contentSize;
    public Vector2 m_lastContentPosition;

    /// <summary>Where the content was when the elements in view were last looked for.</summary>
    public Vector2 m_contentLastAnchoredPosition = NoPosition;

    /// <summary>The element that the owner drags stays even when it is out of view.</summary>
    public int m_currentDraggedElementIndex = -1;

    protected readonly List<TElement> used = [];
    protected SceneObject? template;
    protected List<Vector2>? sizes;
    protected Vector2 defaultSize, spacing;
    protected float layoutOffset;
    protected int count, selectedIndex = -1, lastSelectedIndex = -1;

    public event Action<Vector2>? onResizeContent;

    /// <summary>How many elements the template asks for. The owner may set any number.</summary>
    protected int CountInTemplate
    {
        get => count;
        set
        {
            if (value > MostInTemplate)
                Log.Warning($"{SceneObject.Path}: a template's list begins with {MostInTemplate} elements at most");
            count = Math.Min(value, MostInTemplate);
        }
    }

    protected abstract enUIListType Flow { get; }

    /// <summary>The parent of the elements.</summary>
    protected abstract RectTransform? ContentRect { get; }

    /// <summary>What moves when the list is scrolled.</summary>
    protected abstract RectTransform? Scrolled { get; }

    protected bool IsOpen => !(myForm.Exists() && myForm.IsClosed());

    private bool IsVertical => Flow is enUIListType.Vertical or enUIListType.VerticalGrid;

    public override void Initialize(CUIForm? formScript)
    {
        if (m_isInitialized)
            return;

        m_customUpdateFlags |= enCustomUpdateFlag.eUpdate;
        base.Initialize(formScript);
        selectedIndex = lastSelectedIndex = m_currentDraggedElementIndex = -1;
        m_contentLastAnchoredPosition = NoPosition;

        if (!m_scrollRect.Exists())
            m_scrollRect = SceneObject.GetBelow<ScrollView>();
        if (!m_scrollBar.Exists())
            m_scrollBar = SceneObject.GetBelow<Scrollbar>();
        SetDirection();
        TakeContent();
        m_scrollRect?.Changed.Add(OnScrolled);

        // What carries no element would only leave idle copies on the content.
        (var given, template) = (template, null);
        SetTemplate(given);
        SetCount(count, sizes);
    }

    public override void UnInitialize()
    {
        if (!m_isInitialized)
            return;

        StopMoving();
        m_scrollRect?.Changed.Remove(OnScrolled);
        used.Clear();
        ClearIdle();
        rects.Clear();
        (template, sizes, m_scrollRect, m_scrollBar) = (null, null, null, null);
        base.UnInitialize();
    }

    public override void CustomUpdate()
    {
        if (m_useOptimized && IsOpen)
            UpdateElementsScroll();
    }

    public virtual void SetTemplate(SceneObject? newTemplate)
    {
        if (!newTemplate.Exists() || newTemplate.Get<TElement>() is not { } element)
            return;

        // A template outside the scene serves several forms and belongs to none.
        element.Initialize(newTemplate.IsTemplate ? null : myForm);
        template = newTemplate;
        defaultSize = element.m_defaultSize;
    }

    public void SetCount(int amount) => SetCount(amount, null);

    /// <summary>Lays the elements out anew, with a size for each when given.</summary>
    public abstract void SetCount(int amount, List<Vector2>? elementsSize);

    public virtual void SelectElement(int index, bool isDispatchSelectedChangeEvent)
    {
        (lastSelectedIndex, selectedIndex) = (selectedIndex, index);
        if (isDispatchSelectedChangeEvent)
            m_indexInlist = index;
        if (index == lastSelectedIndex)
            return;

        GetElemenet(lastSelectedIndex)?.ChangeDisplay(false);
        if (GetElemenet(index) is { } element)
        {
            element.ChangeDisplay(true);
            element.onSelected?.Invoke();
        }
    }

    public virtual bool IsSelectedIndex(int index) => index == selectedIndex;
    public int GetSelectedIndex() => selectedIndex;
    public int GetLastSelectedIndex() => lastSelectedIndex;
    public TElement? GetSelectedElement() => GetElemenet(selectedIndex);
    public TElement? GetLastSelectedElement() => GetElemenet(lastSelectedIndex);
    public int GetElementAmount() => count;
    public Vector2 GetEelementDefaultSize() => defaultSize;
    public void SetCurrentDraggedElementIndex(int elementIndexInList) => m_currentDraggedElementIndex = elementIndexInList;

    /// <summary>The element that shows the index, if there is one.</summary>
    public TElement? GetElemenet(int index)
    {
        if (index < 0 || index >= count)
            return null;
        if (!m_useOptimized)
            return index < used.Count ? used[index] : null;

        foreach (var element in used)
        {
            if (element.m_index == index)
                return element;
        }

        return null;
    }

    /// <summary>Finds the content and the size of the view.</summary>
    protected abstract void TakeContent();

    private void SetDirection()
    {
        if (m_scrollBar.Exists())
            m_scrollBar.Direction = IsVertical ? BarDirection.BottomToTop : BarDirection.LeftToRight;
        if (!m_scrollRect.Exists())
            return;

        (m_scrollRect.Vertical, m_scrollRect.Horizontal) = (IsVertical, !IsVertical);
        m_scrollRect.VerticalBar = IsVertical ? m_scrollBar : null;
        m_scrollRect.HorizontalBar = IsVertical ? null : m_scrollBar;
    }

    // The view glides after the lists' own pass; without this a fast fling would show an empty strip.
    private void OnScrolled(Vector2 position) => CustomUpdate();
}
