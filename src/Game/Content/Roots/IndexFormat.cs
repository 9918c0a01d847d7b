/// <summary>The counts and lists of a bundle index. Counts come from outside, so none is trusted with memory.</summary>
internal static class IndexFormat
{
    public static long Remaining(this BinaryReader reader) =>
        reader.BaseStream.CanSeek ? reader.BaseStream.Length - reader.BaseStream.Position : int.MaxValue;

    /// <summary>Reads how many things follow, each at least <paramref name="leastBytes"/> long.</summary>
    public static int ReadCount(this BinaryReader reader, int leastBytes)
    {
        var count = reader.ReadInt32();
        if (count < 0)
            throw new InvalidDataException($"The bundle index holds the count {count}.");
        if ((long)count * leastBytes > reader.Remaining())
            throw new EndOfStreamException($"The bundle index ends before its {count} items do.");
        return count;
    }

    public static string[] ReadTexts(this BinaryReader reader)
    {
        var texts = new string[reader.ReadCount(leastBytes: 1)];
        for (var i = 0; i < texts.Length; i++)
            texts[i] = reader.ReadString();
        return texts;
    }

    public static void WriteTexts(this BinaryWriter writer, string[] texts)
    {
        writer.Write(texts.Length);
        foreach (var text in texts)
            writer.Write(text);
    }
}
