public partial class LaunchLoadingForm
{
    [Child(nameof(SystemNoticePanel), Added = true)] private SystemNoticePanel mSystemNoticePanel = null!;
    [Child(nameof(MaintenancePanel), Added = true)] private MaintenancePanel mMaintenancePanel = null!;
    [Child(nameof(UpdateTipPanel), Added = true)] private UpdateTipPanel mUpdateTipPanel = null!;
    [Child(nameof(UpdateHotfixTipPanel), Added = true)] private UpdateHotfixTipPanel mUpdateHotfixTipPanel = null!;
    [Child(nameof(UpdateRunningPanel), Added = true)] private UpdateRunningPanel mUpdateRunningPanel = null!;
    [Child(nameof(UpdateEndPanel), Added = true)] private UpdateEndPanel mUpdateEndPanel = null!;
    [Child(nameof(UpdateFailPanel), Added = true)] private UpdateFailPanel mUpdateFailPanel = null!;
    [Child(nameof(UpdateAgainPanel), Added = true)] private UpdateAgainPanel mUpdateAgainPanel = null!;

    /// <summary>The panel shown last; none after the form has closed.</summary>
    public EnumUpdate CurUI { get; private set; }

    /// <summary>Shows one panel in place of the others.</summary>
    public void SetPanel(EnumUpdate updatePanel, string? content, string _time, int _isforceUpdate)
    {
        CurUI = updatePanel;
        // Must come before Show, since it closes the wanted panel too. With None nothing is shown
        // afterwards.
        hidePanelAll();
        PanelOf(updatePanel)?.Show();
        // Panels without a case take no data; the force flag reaches only the update tip.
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
        // Relies on the enum's order: the panels run without a gap from SystemNoticePanel (1) to
        // UpdateAgainPanel (8). None (0) stays outside, as it has no panel to close. A new value
        // inside this range needs its own arm in PanelOf, or the call below fails on null.
        for (var panel = EnumUpdate.SystemNoticePanel; panel <= EnumUpdate.UpdateAgainPanel; panel++)
        {
            if (panel != EnumUpdate.UpdateHotfixTipPanel)
                PanelOf(panel)!.onClose();
        }
    }

    public void UpdateMaintinTime(int _time)
    {
        // A time that arrives while another panel is current is dropped, so it can't bring the
        // maintenance panel back.
        if (CurUI != EnumUpdate.MaintenancePanel)
            return;

        mMaintenancePanel.Show();
        mMaintenancePanel.UpdateMaintinTime(_time);
    }

    public void StartLoading2(Action<bool>? callback)
    {
        // With another panel current the callback is not called at all, so a caller must show the
        // running panel first.
        if (CurUI == EnumUpdate.UpdateRunningPanel)
            mUpdateRunningPanel.StartLoading2(callback);
    }

    /// <summary>Ends a hot update.</summary>
    public void LoadingonComplete()
    {
        // Cleared before the callback runs, so that code called from there already finds the hot
        // update ended.
        LuaHelper.isHotUpdate = false;
        mUpdateRunningPanel.onComplete?.Invoke(true);
    }

    /// <summary>
    /// Gives null for None and for undefined values. SetPanel allows for that, while hidePanelAll
    /// counts on a panel for each value it passes.
    /// </summary>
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
