using System.Text;

namespace Hushery.DeviceServices;

/// <summary>One line of a record file: the stream's address, a blank, the record.</summary>
internal sealed class StoredRecord
{
    private const byte Blank = (byte)' ', LineEnd = (byte)'\n';

    private readonly ReadOnlyMemory<byte> line;

    private StoredRecord(StreamAddress stream, ReadOnlyMemory<byte> line) => (Stream, this.line) = (stream, line);

    public StreamAddress Stream { get; }

    /// <summary>With its line break.</summary>
    public ReadOnlySpan<byte> Line => line.Span;

    public ReadOnlySpan<byte> Data => Line[(Line.IndexOf(Blank) + 1)..^1];

    public static StoredRecord Of(StreamAddress stream, string record) => new(stream, Encoding.UTF8.GetBytes($"{stream} {record}\n"));

    /// <summary>
    /// Leaves out what a crash or a full disk has damaged: a last line without its end, and lines with zeros, which stand where
    /// a block never reached the disk. Records are JSON and addresses are escaped, so neither holds any.
    /// </summary>
    public static IEnumerable<StoredRecord> ReadAll(ReadOnlyMemory<byte> file)
    {
        while (file.Span.IndexOf(LineEnd) is >= 0 and var end)
        {
            var line = file[..(end + 1)];
            file = file[line.Length..];
            if (!line.Span.Contains((byte)0) && line.Span.IndexOf(Blank) is > 0 and var blank)
                yield return new(StreamAddress.Parse(Encoding.UTF8.GetString(line.Span[..blank])), line);
        }
    }
}
