using Hushery.Engine;

/// <summary>Small helpers over texts, numbers and scene objects.</summary>
[HotPatchable]
public static partial class Utility
{
}
