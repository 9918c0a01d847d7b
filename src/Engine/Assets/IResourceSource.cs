namespace Hushery.Engine;

/// <summary>A place that resources come from.</summary>
public interface IResourceSource
{
    /// <summary>
    /// The resource at a path without extension, whatever its letter case; null when this source has none.
    /// A damaged one raises an exception whose message says what is wrong with it.
    /// </summary>
    EngineObject? Load(string path, Type type);
}
