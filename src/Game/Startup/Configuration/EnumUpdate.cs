/// <summary>The panels of the start, one of which the loading form can show.</summary>
public enum EnumUpdate
{
    None,
    SystemNoticePanel,
    MaintenancePanel,
    UpdateTipPanel,
    UpdateHotfixTipPanel,
    UpdateRunningPanel,
    UpdateEndPanel,
    UpdateFailPanel,
    UpdateAgainPanel,
}
