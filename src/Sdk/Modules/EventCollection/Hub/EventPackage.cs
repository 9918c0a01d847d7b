namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>A game's event on its way from a collector to a client.</summary>
public sealed record EventPackage(TrelvanEvent EventValue, TrelvanEventImportance Importance, TrelvanEventEscalation Escalation);
