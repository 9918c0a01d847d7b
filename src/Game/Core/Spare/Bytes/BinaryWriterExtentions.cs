/*
 * Gives BinaryWriter a method name for each value type, so the name fixes the stored width instead
 * of the argument's type. WriteString encodes its text itself; the others forward to Write, which
 * stores numbers in little-endian order.
 */
using System.Text;

/// <summary>Writes named for the type they write.</summary>
public static class BinaryWriterExtentions
{
    public static void WriteBool(this BinaryWriter writer, bool value) => writer.Write(value);
    public static void WriteByte(this BinaryWriter writer, byte value) => writer.Write(value);
    public static void WriteSbyte(this BinaryWriter writer, sbyte value) => writer.Write(value);
    /// <summary>
    /// WriteShort(5) stores two bytes, 05 00, where a plain Write(5) would pick the int overload
    /// and store four.
    /// </summary>
    public static void WriteShort(this BinaryWriter writer, short value) => writer.Write(value);
    public static void WriteUShort(this BinaryWriter writer, ushort value) => writer.Write(value);
    public static void WriteInt(this BinaryWriter writer, int value) => writer.Write(value);
    public static void WriteUInt(this BinaryWriter writer, uint value) => writer.Write(value);
    public static void WriteLong(this BinaryWriter writer, long value) => writer.Write(value);
    public static void WriteULong(this BinaryWriter writer, ulong value) => writer.Write(value);
    public static void WriteFloat(this BinaryWriter writer, float value) => writer.Write(value);
    public static void WriteDouble(this BinaryWriter writer, double value) => writer.Write(value);
    public static void WriteDecimal(this BinaryWriter writer, decimal value) => writer.Write(value);
    /// <summary>
    /// Characters go through the writer's own encoding, so their size in bytes depends on it.
    /// </summary>
    public static void WriteChar(this BinaryWriter writer, char value) => writer.Write(value);
    public static void WriteChars(this BinaryWriter writer, char[] value) => writer.Write(value);
    public static void WriteChars(this BinaryWriter writer, char[] value, int index, int count) => writer.Write(value, index, count);
    /// <summary>
    /// No length is stored with the bytes, so a reader must learn the count some other way.
    /// </summary>
    public static void WriteBuffer(this BinaryWriter writer, byte[] value) => writer.Write(value);
    public static void WriteBuffer(this BinaryWriter writer, byte[] value, int index, int count) => writer.Write(value, index, count);

    /// <summary>UTF-8, whatever the writer's own encoding is.</summary>
    public static void WriteString(this BinaryWriter writer, string value)
    {
        var bytes = Encoding.UTF8.GetBytes(value);
        // Seven bits go into each byte, lowest first, and a set high bit means more follow: 300
        // becomes AC 02. The length counts bytes, not characters.
        writer.Write7BitEncodedInt(bytes.Length);
        writer.Write(bytes);
    }
}
