using Hushery.Engine;

/// <summary>Shares links and reads those that opened the app.</summary>
public class ShareSdk : Component;
