/*
 * Works out a form's place in the sorting order and its size against the screen, and switches the
 * mode of its canvas. SetDisplayOrder turns priority and open order into m_sortingOrder and hands
 * it to the canvas and the components; SetPriority goes through it too. The conversions from
 * pixels rest on GetViewSize. Mode changes only request a tile update or start a countdown, and
 * the late pass carries these out.
 */
using System.Numerics;
using Hushery.Engine;

namespace UGUI;

public partial class CUIForm
{
    /// <summary>
    /// A canvas without an existing camera counts as overlay in any mode, which also lifts its
    /// sorting order by c_overlayOrderMask. Without a canvas the answer is false.
    /// </summary>
    public bool IsOverlay() => canvas.Exists() && (canvas.Mode == CanvasMode.Overlay || !canvas.Camera.Exists());

    public CanvasMode GetRenderMode() => canvas?.Mode ?? CanvasMode.Overlay;

    public Camera? GetCamera() => canvas.Exists() && canvas.Mode != CanvasMode.Overlay ? canvas.Camera : null;

    public Raycaster? GetGraphicRaycaster() => graphicRaycaster;

    public Vector2 GetReferenceResolution() => canvasScaler?.Reference ?? Vector2.Zero;

    public Vector2 GetDesignSize() => m_referenceResolution;

    public void SetDisplayOrder(int openOrder)
    {
        m_openOrder = openOrder;
        if (canvas.Exists())
        {
            m_sortingOrder = CalculateSortingOrder(m_priority, openOrder);
            canvas.SortingOrder = m_sortingOrder;
        }

        // Without a canvas the components are told the m_sortingOrder of before, since only the
        // branch above computes a new one.
        TellComponents(static (component, form) => component.SetSortingOrder(form.m_sortingOrder));
    }

    public void SetPriority(enFormPriority priority)
    {
        if (priority == m_priority)
            return;

        // Must be stored first: SetDisplayOrder reads m_priority to compute the order, and the
        // manager sorts by the result.
        m_priority = priority;
        SetDisplayOrder(m_openOrder);
        CUIManager.Instance.SortForms();
    }

    public void RestorePriority() => SetPriority(m_defaultPriority);

    /// <summary>The size of the screen in units of this form.</summary>
    public Vector2 GetViewSize() => canvasScaler is { Mode: ScaleMode.ScaleWithScreen } scaler
        ? ResolutionAdapter.GetScreenSize() / scaler.FactorFor(m_referenceResolution)
        : Vector2.One;

    /// <summary>How much larger than its design the form is.</summary>
    public Vector2 GetScale() => GetViewSize() / m_referenceResolution;

    /// <summary>
    /// With a view of 1280 and a screen of 2560, 100 pixels give 50 units. If the scaler doesn't
    /// scale with the screen, the view size is one and the result is the fraction of the screen.
    /// </summary>
    public Vector2 Pixel2View(Vector2 pixels) => GetViewSize() * pixels / ResolutionAdapter.GetScreenSize();

    public float xPixel2View(float x) => Pixel2View(new(x, 0)).X;

    public float yPixel2View(float y) => Pixel2View(new(0, y)).Y;

    /// <summary>Makes the canvas follow the screen from the form's design size.</summary>
    public void MatchScreen()
    {
        if (!canvasScaler.Exists())
            return;

        canvasScaler.Reference = m_referenceResolution;
        canvasScaler.Mode = ScaleMode.ScaleWithScreen;
    }

    public void ChangeRenderMode(CanvasMode mode)
    {
        if (!canvas.Exists() || canvas.Mode == mode)
            return;

        canvas.Mode = mode;
        if (mode != CanvasMode.World && IsUseSGameGraphicRaycaster())
            RequestSGameGraphicRaycasterUpdateTiles();
    }

    /// <summary>A canvas that stands in the world returns to the screen for a while, to take the new size.</summary>
    public void OnScreenResolutionChanged()
    {
        if (!canvas.Exists())
            return;

        if (canvas.Mode == CanvasMode.World)
        {
            ChangeRenderMode(CanvasMode.Camera);
            m_renderModeRevertCounter = c_renderModeRevertCounter;
            return;
        }

        if (IsUseSGameGraphicRaycaster())
            RequestSGameGraphicRaycasterUpdateTiles();
        // The canvas is out of the world only for the countdown, so another change of size starts
        // the 30 passes anew instead of letting the old count end early.
        if (m_renderModeRevertCounter > 0)
            m_renderModeRevertCounter = c_renderModeRevertCounter;
    }

    private int CalculateSortingOrder(enFormPriority priority, int openOrder)
    {
        // Open orders past the band start again, so that a form never leaves its priority.
        if (openOrder * c_openOrderMask >= c_priorityOrderMask)
            openOrder %= c_priorityOrderMask / c_openOrderMask;
        // Priority3 with open order 7 gives 3070, or 13070 as overlay. Open order 105 would add
        // 1050, so it becomes 105 % 100 = 5 and gives 3050.
        return (int)priority * c_priorityOrderMask + openOrder * c_openOrderMask + (IsOverlay() ? c_overlayOrderMask : 0);
    }
}
