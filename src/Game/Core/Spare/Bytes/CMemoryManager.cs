/*
 * Reads and writes numbers, texts and dates at an offset that the caller keeps. Those methods all
 * reach the array through Next, which cuts out the span and moves the offset. Nothing marks the
 * type of a value, so reads must follow the order and widths of the writes.
 */
using System.Buffers.Binary;
using System.Text;

/// <summary>
/// Compact little-endian records in a byte array. The offset moves past each value, and stays after a failure.
/// </summary>
public static class CMemoryManager
{
    public static void WriteByte(byte value, byte[] data, ref int offset) => Next(1, data, ref offset)[0] = value;
    public static void WriteShort(short value, byte[] data, ref int offset) => BinaryPrimitives.WriteInt16LittleEndian(Next(2, data, ref offset), value);
    public static void WriteInt(int value, byte[] data, ref int offset) => BinaryPrimitives.WriteInt32LittleEndian(Next(4, data, ref offset), value);
    public static void WriteLong(long value, byte[] data, ref int offset) => BinaryPrimitives.WriteInt64LittleEndian(Next(8, data, ref offset), value);

    public static int ReadByte(byte[] data, ref int offset) => Next(1, data, ref offset)[0];
    /// <summary>
    /// Read without a sign: -1 from WriteShort comes back as 65535. ReadString needs this for
    /// lengths above 32767.
    /// </summary>
    public static int ReadShort(byte[] data, ref int offset) => BinaryPrimitives.ReadUInt16LittleEndian(Next(2, data, ref offset));
    public static int ReadInt(byte[] data, ref int offset) => BinaryPrimitives.ReadInt32LittleEndian(Next(4, data, ref offset));
    public static long ReadLong(byte[] data, ref int offset) => BinaryPrimitives.ReadInt64LittleEndian(Next(8, data, ref offset));

    /// <summary>Two bytes of length, then UTF-8. A text of more than 65535 bytes is refused.</summary>
    public static void WriteString(string str, byte[] data, ref int offset)
    {
        var length = Encoding.UTF8.GetByteCount(str);
        if (length > ushort.MaxValue)
            throw new ArgumentException($"A text of {length} bytes is too long for a record.", nameof(str));

        // Length and text are claimed together, so a text that does not fit leaves the array
        // unchanged.
        var target = Next(2 + length, data, ref offset);
        BinaryPrimitives.WriteUInt16LittleEndian(target, (ushort)length);
        Encoding.UTF8.GetBytes(str, target[2..]);
    }

    public static string ReadString(byte[] data, ref int offset)
    {
        // Two reads follow, so a local offset is used: if the text is cut short, the caller's
        // offset still stands before the length.
        var at = offset;
        var text = Encoding.UTF8.GetString(Next(ReadShort(data, ref at), data, ref at));
        offset = at;
        return text;
    }

    /// <summary>
    /// Only the ticks are stored; the Kind of the date is lost.
    /// </summary>
    public static void WriteDateTime(DateTime dateTime, byte[] data, ref int offset) => WriteLong(dateTime.Ticks, data, ref offset);

    public static DateTime ReadDateTime(byte[] data, ref int offset)
    {
        var ticks = ReadLong(data, ref offset);
        // Ticks at or beyond either end of the range give the default date instead of an
        // exception, with the offset already moved by 8.
        return ticks > 0 && ticks < DateTime.MaxValue.Ticks ? new DateTime(ticks) : default;
    }

    public static bool Copy(byte[] dst, byte[] src, uint length)
    {
        if (dst.Length < length || src.Length < length)
            return false;

        Array.Copy(src, dst, length);
        return true;
    }

    private static Span<byte> Next(int size, byte[] data, ref int offset)
    {
        // AsSpan throws if the size does not fit, before the offset is moved.
        var span = data.AsSpan(offset, size);
        offset += size;
        return span;
    }
}
