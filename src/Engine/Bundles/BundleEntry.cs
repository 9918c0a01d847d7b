namespace Hushery.Engine;

/// <summary>An asset on its way into a bundle.</summary>
public sealed record BundleEntry(string AssetPath, byte[] Data);
