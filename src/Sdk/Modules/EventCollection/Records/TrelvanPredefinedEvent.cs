namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>An event that the game has declared, and which the managed collector therefore accepts.</summary>
public sealed record TrelvanPredefinedEvent(string Name, TrelvanEventImportance EventImportance);
