/*
 * Does the form's work of each frame: CustomUpdate runs the fades and components, CustomLateUpdate
 * places widgets, serves delayed requests and then runs the late components. m_renderFrameStamp
 * counts the late passes and is the clock against which widget positions and tile requests are
 * measured. Opening the form calls RestartFrameStamp, which sets the clock and the recorded stamps
 * back together.
 */
using System.Numerics;
using Hushery.Engine;

namespace UGUI;

public partial class CUIForm
{
    private const int PassesBeforeTileUpdate = 2, PassesOfWidgetPosition = 2;

    /// <summary>A place that a widget is held at for two late passes.</summary>
    public record struct CInitWidgetPosition(int m_renderFrameStamp, SceneObject m_widget, Vector3 m_worldPosition);

    /// <summary>Late passes since the last opening.</summary>
    public int m_renderFrameStamp;

    public readonly List<CInitWidgetPosition> m_initWidgetPositions = [];

    private readonly List<CUIComponent> running = [];
    private int m_requestSGameGraphicRaycasterUpdateTilesFrameStamp;
    private bool isTileUpdatePending;
    private int m_renderModeRevertCounter;

    public void CustomUpdate()
    {
        UpdateFadeIn();
        UpdateFadeOut();
        m_bUpdateUIComponents |= RunActive(m_customUpdateUIComponents, static (component, _) => component.CustomUpdate());
    }

    public void CustomLateUpdate()
    {
        PlaceWidgets();
        // A request made at stamp 5 waits through the late passes 5 and 6 and is served at 7. A
        // new request before then moves the stamp and so starts the wait again.
        if (isTileUpdatePending && m_renderFrameStamp - m_requestSGameGraphicRaycasterUpdateTilesFrameStamp >= PassesBeforeTileUpdate)
        {
            isTileUpdatePending = false;
            if (IsUseSGameGraphicRaycaster())
                sgameGraphicRaycaster!.UpdateTiles();
        }

        // Counts only while above 0. Set to 30, it reaches 0 in the thirtieth late pass, which
        // puts the canvas back into the world.
        if (m_renderModeRevertCounter > 0 && --m_renderModeRevertCounter == 0)
            ChangeRenderMode(CanvasMode.World);

        m_bLateUpdateUIComponents |= RunActive(m_customLateUpdateUIComponents, static (component, _) => component.CustomLateUpdate());
        m_clickedEventDispatchedCounter = 0;
        // Raised last, so what components record during this pass still carries the stamp of this
        // pass.
        m_renderFrameStamp++;
    }

    public void InitializeWidgetPosition(SceneObject widget, Vector3 worldPosition) =>
        m_initWidgetPositions.Add(new(m_renderFrameStamp, widget, worldPosition));

    public void RequestSGameGraphicRaycasterUpdateTiles()
    {
        isTileUpdatePending = true;
        m_requestSGameGraphicRaycasterUpdateTilesFrameStamp = m_renderFrameStamp;
    }

    // What waits for a number of passes starts counting again.
    private void RestartFrameStamp()
    {
        // The recorded stamps must go back with the clock. An entry left at 40 would give 0 - 40
        // and hold its widget for 42 passes instead of two.
        m_renderFrameStamp = 0;
        m_requestSGameGraphicRaycasterUpdateTilesFrameStamp = 0;
        for (var i = 0; i < m_initWidgetPositions.Count; i++)
            m_initWidgetPositions[i] = m_initWidgetPositions[i] with { m_renderFrameStamp = 0 };
    }

    private void PlaceWidgets()
    {
        // In the order of recording, so that the later of two places holds.
        for (var i = 0; i < m_initWidgetPositions.Count; i++)
        {
            var (stamp, widget, position) = m_initWidgetPositions[i];
            // An entry recorded at stamp 5, ahead of that pass, is applied at 5 and 6 and removed
            // at 7. Stepping i back after the removal keeps the next entry from being skipped.
            if (m_renderFrameStamp - stamp >= PassesOfWidgetPosition)
                m_initWidgetPositions.RemoveAt(i--);
            else if (widget.Exists())
                widget.Transform.Position = position;
        }
    }

    /// <summary>Runs those that are there when the pass begins: the list may change meanwhile. True when one is gone.</summary>
    private bool RunActive(List<CUIComponent> components, Action<CUIComponent, CUIForm> what)
    {
        var isOneGone = false;
        running.Clear();
        running.AddRange(components);
        for (var i = 0; i < running.Count; i++)
        {
            // Checked at each component's turn, because one that ran earlier may have destroyed it
            // or taken it out of the form. An inactive one is passed over without counting as
            // gone.
            if (!running[i].Exists())
                isOneGone = true;
            else if (running[i].myForm == this && running[i].SceneObject.ActiveInTree)
                Tell(running[i], what);
        }

        return isOneGone;
    }

    private bool IsUseSGameGraphicRaycaster() =>
        sgameGraphicRaycaster is { } raycaster && raycaster.IsInitialized() && raycaster.IsUseSGameMode();
}
