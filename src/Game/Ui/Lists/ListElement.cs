using System.Globalization;
using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>What the elements of both kinds of lists have in common. It stands on the root of the element's template.</summary>
public abstract class ListElement : CUIComponent
{
    public delegate void OnSelectedDelegate();

    private static readonly Dictionary<string, List<string>> names = [];

    public Vector2 m_defaultSize;
    public int m_index;
    public stRect m_rect;

    /// <summary>Otherwise the element is hidden by making it transparent.</summary>
    [Setting] public bool m_useSetActiveForDisplay = true;

    /// <summary>Follow presses and drags on the element.</summary>
    [Setting] public bool m_autoAddUIEventScript;

    public OnSelectedDelegate? onSelected;
    public Group? m_canvasGroup;

    static ListElement() => ProcessState.Register(names.Clear);

    protected abstract bool IsCentred { get; }

    private RectTransform Rect => (RectTransform)Transform;

    public override void Initialize(CUIForm? formScript)
    {
        if (m_isInitialized)
            return;

        base.Initialize(formScript);
        if (m_autoAddUIEventScript && SceneObject.Get<CUIEventScript>() == null)
            SceneObject.AddComponent<CUIEventScript>().Initialize(formScript);
        if (!m_useSetActiveForDisplay)
            m_canvasGroup = MyUtils.AddMissingComponent<Group>(SceneObject);
        m_defaultSize = GetDefaultSize();
        InitRectTransform();
    }

    public override void UnInitialize()
    {
        if (!m_isInitialized)
            return;

        onSelected = null;
        m_canvasGroup = null;
        base.UnInitialize();
    }

    public void Disable() => Display(false);

    /// <summary>Tells every component of the branch which element of which list it is on.</summary>
    public void SetComponentBelongedList(SceneObject root)
    {
        var components = root.Components;
        for (var i = 0; i < components.Count; i++)
            (components[i] as CUIComponent)?.SetBelongedList(m_belongedListScript, m_index);
        for (var i = 0; i < root.Transform.ChildCount; i++)
            SetComponentBelongedList(root.Transform.GetChild(i).SceneObject);
    }

    public void SetRect(stRect rect)
    {
        m_rect = rect;
        Rect.SizeDelta = new(rect.m_width, rect.m_height);
        Rect.AnchoredPosition = IsCentred ? rect.m_center : new(rect.m_left, rect.m_top);
    }

    public abstract void OnSelected(PointerEvent? eventData);

    /// <summary>Shows whether the element is selected.</summary>
    public virtual void ChangeDisplay(bool selected) { }

    protected virtual Vector2 GetDefaultSize() => Rect.Size;

    protected void Enable(int index, string name, stRect rect, bool selected)
    {
        m_index = index;
        SceneObject.Name = NameOf(name, index);
        Display(true);
        SetComponentBelongedList(SceneObject);
        SetRect(rect);
        ChangeDisplay(selected);
    }

    private void InitRectTransform()
    {
        Rect.AnchorMin = Rect.AnchorMax = Vector2.UnitY;
        Rect.Pivot = IsCentred ? new(0.5f) : Vector2.UnitY;
        Rect.SizeDelta = m_defaultSize;
        Rect.LocalRotation = Quaternion.Identity;
        Rect.LocalScale = Vector3.One;
    }

    private void Display(bool shown)
    {
        if (!m_canvasGroup.Exists())
        {
            SceneObject.ActiveSelf = shown;
            return;
        }

        // Its template may stand in the form, where it has to be inactive.
        SceneObject.ActiveSelf = true;
        m_canvasGroup.Alpha = shown ? 1 : 0;
        m_canvasGroup.BlocksHits = shown;
    }

    // Kept, because a scrolling list names elements in every frame.
    private static string NameOf(string name, int index)
    {
        if (!names.TryGetValue(name, out var known))
            names.Add(name, known = []);
        while (known.Count <= index)
            known.Add(string.Create(CultureInfo.InvariantCulture, $"{name}_{known.Count}"));
        return known[index];
    }
}
