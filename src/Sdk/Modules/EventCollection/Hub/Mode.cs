namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Whether events are written and uploaded, only written, or dropped.</summary>
public enum Mode { Normal, OnlyRecord, Close }
