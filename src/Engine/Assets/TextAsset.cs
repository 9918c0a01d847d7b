namespace Hushery.Engine;

/// <summary>A file's content, as text or as bytes.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    private string? text;

    public byte[] Bytes { get; } = bytes;

    public string Text => text ??= Files.ToText(Bytes);

    public override long MemorySize => Bytes.Length;
}
