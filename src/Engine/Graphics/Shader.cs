namespace Hushery.Engine;

/// <summary>A program of the graphics device, known by name. Its source is a file of the content's shader folder.</summary>
public sealed class Shader : EngineObject
{
    /// <param name="name">What <see cref="Find"/> looks for.</param>
    /// <param name="file">The fragment program's file name without extension.</param>
    public Shader(string name, string file)
    {
        Name = name;
        File = file;
    }

    public static string SourceFolder => Path.Combine(Folders.Content, "shaders");

    public string File { get; }

    /// <summary>The size of its source.</summary>
    public override long MemorySize => new FileInfo(Path.Combine(SourceFolder, File + ".glsl")) is { Exists: true } source ? source.Length : 0;

    /// <summary>False once the device has refused it; what uses it is then drawn by the default shader.</summary>
    public bool IsSupported { get; set; } = true;

    /// <summary>The place of what it draws among opaque (2000) and transparent (3000) things, for information.</summary>
    public int Queue { get; init; } = 3000;

    /// <summary>Reads an outline's colour from the vertices' spare channels, where its alpha must fade too.</summary>
    public bool DrawsOutline { get; init; }

    /// <summary>What the renderer keeps for this shader.</summary>
    public DeviceResource? Device { get; set; }

    /// <summary>The shader of that name from any resource source, or null.</summary>
    public static Shader? Find(string name) => (Shader?)Resources.Find(name, typeof(Shader));
}
