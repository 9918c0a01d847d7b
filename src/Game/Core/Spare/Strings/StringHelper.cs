using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using System.Text;
using Hushery.Engine;

/// <summary>Tests, cuts and byte forms of texts.</summary>
public static class StringHelper
{
    /// <summary>One builder for everybody on the main thread.</summary>
    public static readonly StringBuilder Formater = new(1024);

    // What a buffer holds when the text did not fit.
    private static ReadOnlySpan<byte> Overflow => "OVERFLOW0XCCCCCC\0"u8;

    public static void ClearFormater() => Formater.Clear();

    public static bool IsEmpty([NotNullWhen(false)] string? data) => string.IsNullOrEmpty(data);

    public static bool IsEquals(string? txtLeft, string? txtRight) => txtLeft == txtRight;

    public static string BytesToString(byte[] bytes) => Encoding.UTF8.GetString(bytes).TrimEnd('\0');
    public static string BytesToString(string str) => str;

    public static string BytesToString_FindFristZero(byte[]? bytes)
    {
        var text = bytes.AsSpan();
        var end = text.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? text : text[..end]);
    }

    public static string? UTF8BytesToString(ref byte[]? str) => Decode(Encoding.UTF8, str);
    public static string UTF8BytesToString(ref string str) => str;
    public static string? ASCIIBytesToString(byte[]? data) => Decode(Encoding.ASCII, data);

    /// <summary>The text whose Base64 form the bytes hold, or that form itself when it can't be read.</summary>
    public static string GetBase64Str(byte[]? data)
    {
        var text = "";
        try
        {
            text = BytesToString(data!);
            return new UTF8Encoding(false, throwOnInvalidBytes: true).GetString(Convert.FromBase64String(text));
        }
        catch (Exception e) when (e is ArgumentException or FormatException)
        {
            Log.Error($"Get base 64 string wrong {e.Message} {data?.Length ?? -1}");
            return text;
        }
    }

    public static byte[] ToBase64StrBytes(string str) => Encoding.UTF8.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(str)));

    /// <summary>The first units and "...", or with isPreCut "..." and the last ones.</summary>
    public static string GetCutString(string orgStr, int newLength, bool isPreCut = false)
    {
        if (newLength <= 0 || newLength >= orgStr.Length)
            return orgStr;
        return isPreCut ? "..." + orgStr[^newLength..] : orgStr[..newLength] + "...";
    }

    /// <summary>Units drawn from those of the text, any of them more than once; null when more are asked for than it has.</summary>
    public static string? GetRandomStr(string? orgStr, int length)
    {
        if (orgStr == null || length < 0 || length > orgStr.Length)
            return null;

        var drawn = new char[length];
        for (var i = 0; i < length; i++)
            drawn[i] = orgStr[Rng.Next(0, orgStr.Length)];
        return new string(drawn);
    }

    public static void StringToUTF8Bytes(string? str, ref byte[]? buffer) => Fill(str, buffer);
    public static void StringToUTF8Bytes(string? str, ref sbyte[]? buffer) => Fill(str, MemoryMarshal.AsBytes(buffer.AsSpan()));

    public static void FillErrorCodeToBuf(ref byte[] buffer) => Overflow.CopyTo(buffer);
    public static void FillErrorCodeToSBuf(ref sbyte[] buffer) => Overflow.CopyTo(MemoryMarshal.AsBytes(buffer.AsSpan()));

    /// <summary>Whether every surrogate has its partner.</summary>
    public static bool IsAvailableString(string str)
    {
        var tailExpected = false;
        for (var i = 0; i < str.Length; i++)
        {
            if (char.IsLowSurrogate(str[i]) != tailExpected)
                return Invalid(i, tailExpected ? "tail" : "head");
            tailExpected = char.IsHighSurrogate(str[i]);
        }

        return !tailExpected || Invalid(str.Length, "tail");

        static bool Invalid(int position, string missing)
        {
            Log.Info($"invalid utf-16 sequence at {position} (missing surrogate {missing})");
            return false;
        }
    }

    public static void ToLower(StringBuilder str)
    {
        for (var i = 0; i < str.Length; i++)
            str[i] = char.ToLowerInvariant(str[i]);
    }

    /// <summary>Writes the pieces, empty ones too, into the array and gives their number.</summary>
    public static int Split(string str, char split, string[] toFill)
    {
        var count = 0;
        foreach (var piece in str.AsSpan().Split(split))
            toFill[count++] = str[piece];
        return count;
    }

    /// <summary>Leaves only the given units; a length below 1 means to the end.</summary>
    public static void Substring(StringBuilder str, int start, int length)
    {
        if (length < 1)
            length = str.Length - start;
        if (start < 0 || length < 0 || length > str.Length - start)
            throw new ArgumentException("{length} > {str.Length} - {start}");

        str.Remove(0, start).Length = length;
    }

    public static void SetLength(StringBuilder str, int length) => str.Length = length;

    private static string? Decode(Encoding encoding, byte[]? bytes) => bytes == null ? null : encoding.GetString(bytes).TrimEnd('\0');

    private static void Fill(string? text, Span<byte> buffer)
    {
        if (text == null || buffer.IsEmpty)
            return;

        if (Encoding.UTF8.GetByteCount(text) < buffer.Length)
            buffer[Encoding.UTF8.GetBytes(text, buffer)] = 0;
        else
            Overflow.CopyTo(buffer);
    }
}
