namespace Trelvan.SDK.Modules.Compliance;

/// <summary>The age band of a minor.</summary>
public enum TrelvanJuvenilesLevel { Unknow, Level1, Level2, Level3 }
