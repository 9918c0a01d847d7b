using Hushery.Engine;

/// <summary>Shares links and reads those that opened the app.</summary>
[ScriptVisible]
public class ShareSdk : Component;
