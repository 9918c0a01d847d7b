using Hushery.Engine;

/// <summary>An area that can be hit and shows nothing.</summary>
[ScriptVisible]
public class EmptySelectable : HitArea;
