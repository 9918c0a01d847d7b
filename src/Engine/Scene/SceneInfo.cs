namespace Hushery.Engine;

/// <summary>A scene that can be loaded.</summary>
public sealed record SceneInfo(int Number, string Name);
