/*
 * Decodes a message front to back and lets the record pick its fields. Read creates the record,
 * splits each tag and calls ReadField, which takes the value through Int32, Text or Message; a
 * value left alone is skipped. Nested messages go through Read again on their own slice. Malformed
 * bytes end in InvalidDataException.
 */
using System.Text;

/// <summary>A record that takes its fields from protocol-buffers bytes.</summary>
public interface IProtoMessage
{
    /// <summary>Takes the value of a known field from the reader; others are left and passed over.</summary>
    void ReadField(int number, ref ProtoReader reader);
}

/// <summary>Walks the fields of one protocol-buffers message.</summary>
public ref struct ProtoReader
{
    /// <summary>
    /// Throws on invalid bytes instead of putting in replacement characters; Text relies on that.
    /// </summary>
    private static readonly UTF8Encoding utf8 = new(false, true);

    private ReadOnlySpan<byte> rest;
    private WireType wireType;
    /// <summary>
    /// Set by Take and cleared before each field. It tells Read that the value is already cut from
    /// rest, so that Skip doesn't swallow the next field.
    /// </summary>
    private bool taken;

    private enum WireType { Varint = 0, Fixed64 = 1, Bytes = 2, Fixed32 = 5 }

    public static T Read<T>(ReadOnlySpan<byte> bytes) where T : IProtoMessage, new()
    {
        var message = new T();
        var reader = new ProtoReader { rest = bytes };
        while (!reader.rest.IsEmpty)
        {
            var tag = reader.Varint();
            // The low three bits are the wire type, the rest is the field number: 0x12 is field 2
            // as Bytes.
            reader.wireType = (WireType)(tag & 7);
            reader.taken = false;
            message.ReadField((int)(tag >> 3), ref reader);
            if (!reader.taken)
                reader.Skip();
        }

        return message;
    }

    public int Int32()
    {
        Take(WireType.Varint);
        // Keeps the low 32 bits, so -1, stored in ten bytes, comes back as -1.
        return (int)Varint();
    }

    public string Text()
    {
        Take(WireType.Bytes);
        try
        {
            return utf8.GetString(Bytes());
        }
        catch (DecoderFallbackException e)
        {
            throw new InvalidDataException("A text is no UTF-8.", e);
        }
    }

    public T Message<T>() where T : IProtoMessage, new()
    {
        Take(WireType.Bytes);
        return Read<T>(Bytes());
    }

    private void Take(WireType expected)
    {
        if (wireType != expected)
            throw new InvalidDataException($"A field is stored as {wireType}, not as {expected}.");
        taken = true;
    }

    private void Skip()
    {
        switch (wireType)
        {
            case WireType.Varint: Varint(); break;
            case WireType.Fixed64: Cut(8); break;
            case WireType.Bytes: Bytes(); break;
            case WireType.Fixed32: Cut(4); break;
            default: throw new InvalidDataException($"Unknown wire type {(int)wireType}.");
        }
    }

    private ulong Varint()
    {
        ulong value = 0;
        // The lowest seven bits come first: 0xAC 0x02 gives 44 + (2 << 7) = 300.
        for (var shift = 0; shift < 64; shift += 7)
        {
            var next = Cut(1)[0];
            value |= (ulong)(next & 0x7F) << shift;
            if (next < 0x80)
                return value;
        }

        throw new InvalidDataException("A number is longer than ten bytes.");
    }

    private ReadOnlySpan<byte> Bytes() => Cut(Varint());

    private ReadOnlySpan<byte> Cut(ulong length)
    {
        // Compared before the cast to int, which could turn a huge length into a small or negative
        // one.
        if (length > (ulong)rest.Length)
            throw new InvalidDataException("The bytes end inside a field.");

        var cut = rest[..(int)length];
        rest = rest[(int)length..];
        return cut;
    }
}
