namespace Hushery.LocalServices;

/// <summary>Reads just enough of a root's index to tell which bundle hides behind a hashed name.</summary>
internal static class BundleIndex
{
    /// <summary>Null when the index beside the file doesn't list it.</summary>
    public static string? NameOf(string file)
    {
        var index = Path.Combine(Path.GetDirectoryName(file)!, "config");
        if (file == index || !File.Exists(index))
            return null;

        using var reader = new BinaryReader(File.OpenRead(index));
        _ = (Stamp: reader.ReadString(), Assets: reader.ReadInt32());
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var name = reader.ReadString();
            if (reader.ReadString() == Path.GetFileName(file))
                return name;

            _ = (Type: reader.ReadInt32(), Crc: reader.ReadUInt32(), Assets: Texts(), Needs: Texts(), Size: reader.ReadInt32());
        }
        return null;

        string[] Texts() => [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => reader.ReadString())];
    }
}
