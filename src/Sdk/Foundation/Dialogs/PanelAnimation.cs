namespace Trelvan.SDK.Foundation;

/// <summary>The states in which a panel enters and leaves, and the clip whose end closes it.</summary>
public sealed record PanelAnimation(string EnterState, string ExitState, string ExitClip);
