/*
 * Ties a component to its form and offers empty callbacks for subclasses to override. Waking looks
 * for the form among the ancestors unless Initialize has already been called, and destroying cuts
 * the tie.
 */
using Hushery.Engine;

namespace UGUI;

[Flags]
public enum enCustomUpdateFlag
{
    eUpdate = 1,
    eLateUpdate = 2,
    eAll = 3,
}

/// <summary>A part of a form, told when the form opens, closes, hides and appears.</summary>
public class CUIComponent : Component
{
    public CUIForm? myForm;

    [Setting] public enCustomUpdateFlag m_customUpdateFlags;

    protected bool m_isInitialized;

    public virtual void Initialize(CUIForm? formScript)
    {
        // The first form stays until UnInitialize; further calls are ignored, even if the first
        // form was null.
        if (m_isInitialized)
            return;

        myForm = formScript;
        m_isInitialized = true;
    }

    public virtual void UnInitialize()
    {
        myForm = null;
        m_isInitialized = false;
    }

    public virtual void OnOpen() { }
    public virtual void OnClose() { }
    public virtual void OnHide() { }
    public virtual void OnAppear() { }
    public virtual void SetSortingOrder(int sortingOrder) { }
    public virtual void CustomUpdate() { }
    public virtual void CustomLateUpdate() { }

    /// <summary>
    /// Subclasses that override this must call the base, or myForm stays null unless someone calls
    /// Initialize.
    /// </summary>
    protected override void OnWake()
    {
        if (!m_isInitialized)
            Initialize(SceneObject.GetInAncestors<CUIForm>());
    }

    protected override void OnDestroy() => UnInitialize();
}
