/// <summary>Messages named after a value of an enumeration.</summary>
public enum UIEventMethodName
{
    BookReadingForm_ShowDialogueType,
    BookReadingForm_IsTweening,
    DLogForm_AddLogMessage,
    ClickHeadToChangeFaceExpression,
}

/// <summary>Broadcasts of the device side.</summary>
public static class CEventID
{
    public const string ON_ANDROID_PERMISSION_REQ = nameof(ON_ANDROID_PERMISSION_REQ);
}

/// <summary>Broadcasts of the form framework.</summary>
public static class UIEventID
{
    public const string UI_FORM_CLOSED = nameof(UI_FORM_CLOSED);
}
