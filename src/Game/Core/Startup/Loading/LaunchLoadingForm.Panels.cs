/*
 * Switches the launch loading form between its panels, each a component on a child object of the
 * form. AddPanels has to run first, since the panel fields are null until then. SetPanel records
 * the choice in CurUI, closes the panels, shows the chosen one and hands it its data.
 * UpdateMaintinTime and StartLoading2 go by CurUI and do nothing while another panel is the
 * current one.
 */
using Hushery.Engine;

public partial class LaunchLoadingForm
{
    private SystemNoticePanel mSystemNoticePanel = null!;
    private MaintenancePanel mMaintenancePanel = null!;
    private UpdateTipPanel mUpdateTipPanel = null!;
    private UpdateHotfixTipPanel mUpdateHotfixTipPanel = null!;
    private UpdateRunningPanel mUpdateRunningPanel = null!;
    private UpdateEndPanel mUpdateEndPanel = null!;
    private UpdateFailPanel mUpdateFailPanel = null!;
    private UpdateAgainPanel mUpdateAgainPanel = null!;

    /// <summary>The panel shown last; none after the form has closed.</summary>
    public EnumUpdate CurUI { get; private set; }

    /// <summary>Shows one panel in place of the others.</summary>
    public void SetPanel(EnumUpdate updatePanel, string? content, string _time, int _isforceUpdate)
    {
        CurUI = updatePanel;
        // This closes the chosen panel too, so it has to come before Show.
        hidePanelAll();
        // A value that PanelOf does not know gives null: the others are closed and nothing is
        // shown.
        PanelOf(updatePanel)?.Show();
        switch (updatePanel)
        {
            case EnumUpdate.SystemNoticePanel: mSystemNoticePanel.SetData(content); break;
            case EnumUpdate.MaintenancePanel: mMaintenancePanel.SetData(content, _time); break;
            case EnumUpdate.UpdateTipPanel: mUpdateTipPanel.SetData(content, _isforceUpdate); break;
            case EnumUpdate.UpdateRunningPanel: mUpdateRunningPanel.SetData(); break;
        }
    }

    /// <summary>Hides all but the hot-update panel, which hides itself.</summary>
    public void hidePanelAll()
    {
        // Counts through the enum's numbers, so each value between these two needs its arm in
        // PanelOf; one without would give null and throw at onClose.
        for (var panel = EnumUpdate.SystemNoticePanel; panel <= EnumUpdate.UpdateAgainPanel; panel++)
        {
            if (panel != EnumUpdate.UpdateHotfixTipPanel)
                PanelOf(panel)!.onClose();
        }
    }

    public void UpdateMaintinTime(int _time)
    {
        if (CurUI != EnumUpdate.MaintenancePanel)
            return;

        mMaintenancePanel.Show();
        mMaintenancePanel.UpdateMaintinTime(_time);
    }

    /// <summary>
    /// While another panel is current the callback is dropped without being called.
    /// </summary>
    public void StartLoading2(Action<bool>? callback)
    {
        if (CurUI == EnumUpdate.UpdateRunningPanel)
            mUpdateRunningPanel.StartLoading2(callback);
    }

    /// <summary>
    /// Reports success whatever CurUI is; without a handler nothing happens.
    /// </summary>
    public void LoadingonComplete() => mUpdateRunningPanel.onComplete?.Invoke(true);

    private void AddPanels()
    {
        mSystemNoticePanel = AddPanel<SystemNoticePanel>();
        mMaintenancePanel = AddPanel<MaintenancePanel>();
        mUpdateTipPanel = AddPanel<UpdateTipPanel>();
        mUpdateHotfixTipPanel = AddPanel<UpdateHotfixTipPanel>();
        mUpdateRunningPanel = AddPanel<UpdateRunningPanel>();
        mUpdateEndPanel = AddPanel<UpdateEndPanel>();
        mUpdateFailPanel = AddPanel<UpdateFailPanel>();
        mUpdateAgainPanel = AddPanel<UpdateAgainPanel>();
    }

    private T AddPanel<T>() where T : LaunchPanel
    {
        // The child is found by the class name, so a renamed panel class needs its child renamed
        // as well.
        var holder = DisplayUtil.GetChild(SceneObject, typeof(T).Name)
            ?? throw new InvalidOperationException($"The loading form has no child '{typeof(T).Name}'.");
        return holder.AddComponent<T>();
    }

    private LaunchPanel? PanelOf(EnumUpdate panel) => panel switch
    {
        EnumUpdate.SystemNoticePanel => mSystemNoticePanel,
        EnumUpdate.MaintenancePanel => mMaintenancePanel,
        EnumUpdate.UpdateTipPanel => mUpdateTipPanel,
        EnumUpdate.UpdateHotfixTipPanel => mUpdateHotfixTipPanel,
        EnumUpdate.UpdateRunningPanel => mUpdateRunningPanel,
        EnumUpdate.UpdateEndPanel => mUpdateEndPanel,
        EnumUpdate.UpdateFailPanel => mUpdateFailPanel,
        EnumUpdate.UpdateAgainPanel => mUpdateAgainPanel,
        _ => null,
    };
}
