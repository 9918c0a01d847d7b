/// <summary>
/// Tells UIAlertMgr.Show whether to pass an alert true, for SureOrCancel alone.
/// </summary>
public enum AlertType
{
    Sure,
    SureOrCancel,
}
