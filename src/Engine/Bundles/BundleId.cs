namespace Hushery.Engine;

/// <summary>Tells one version of a bundle from all other files.</summary>
/// <param name="Crc">The CRC-32 of its file.</param>
public readonly record struct BundleId(string Name, uint Crc);
