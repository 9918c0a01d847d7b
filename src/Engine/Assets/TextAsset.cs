using System.Text;

namespace Hushery.Engine;

/// <summary>A file's content, as text or as bytes.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    private string? text;

    public byte[] Bytes { get; } = bytes;

    public string Text => text ??= Encoding.UTF8.GetString(Bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Bytes.AsSpan(3) : Bytes);

    public override long MemorySize => Bytes.Length;
}
