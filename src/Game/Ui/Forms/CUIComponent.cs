using Hushery.Engine;

namespace UGUI;

/// <summary>The per-frame hooks that a component asks its form for.</summary>
[Flags]
public enum enCustomUpdateFlag
{
    eUpdate = 1,
    eLateUpdate = 2,
    eAll = eUpdate | eLateUpdate,
}

/// <summary>A scripted part of a form. The form tells it when it opens, closes, hides, appears and is sorted anew.</summary>
public class CUIComponent : Component
{
    public CUIForm? myForm;
    public CUIList? m_belongedListScript;
    public int m_indexInlist;

    /// <summary>Read once, when the component is initialised.</summary>
    [Setting] public enCustomUpdateFlag m_customUpdateFlags;

    protected bool m_isInitialized;

    public virtual void Initialize(CUIForm? formScript)
    {
        if (m_isInitialized)
            return;

        myForm = formScript;
        if (formScript.Exists())
        {
            formScript.AddUIComponent(this);
            SetSortingOrder(formScript.GetSortingOrder());
        }

        m_isInitialized = true;
    }

    public virtual void UnInitialize()
    {
        if (!m_isInitialized)
            return;

        myForm?.RemoveUIComponent(this);
        myForm = null;
        m_belongedListScript = null;
        m_isInitialized = false;
    }

    public virtual void OnOpen() { }
    public virtual void OnClose() { }
    public virtual void OnHide() { }
    public virtual void OnAppear() { }
    public virtual void SetSortingOrder(int sortingOrder) { }
    public virtual void CustomUpdate() { }
    public virtual void CustomLateUpdate() { }

    public void SetBelongedList(CUIList? list, int index)
    {
        m_belongedListScript = list;
        m_indexInlist = index;
    }

    public SceneObject Instantiate(SceneObject src) => DuplicateGO(src);

    /// <summary>Puts a copy beside the original, placed like it.</summary>
    public static SceneObject DuplicateGO(SceneObject src) => SceneObject.Copy(src, src.Transform.Parent);

    /// <summary>Initialises what was put into the form after its opening.</summary>
    public void InitializeComponent(SceneObject root) => InitializeComponents(root, myForm);

    public bool HasCustomUpdateFlag(int flag) => ((int)m_customUpdateFlags & flag) != 0;

    public static T? GetComponentInChildren<T>(SceneObject? go) where T : class => go.Exists() ? go.GetBelow<T>() : null;

    internal static void InitializeComponents(SceneObject root, CUIForm? form)
    {
        var components = new List<CUIComponent>();
        root.GetAllBelow(components);
        foreach (var component in components)
            component.Initialize(form);
    }

    protected override void OnWake()
    {
        if (!m_isInitialized)
            Initialize(SceneObject.GetInAncestors<CUIForm>());
    }

    protected override void OnDestroy() => UnInitialize();
}
