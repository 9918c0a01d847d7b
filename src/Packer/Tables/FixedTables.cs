/*
 * Reads the tables from text files and encodes them with protobuf, all in the constructor. The
 * built-in texts are encoded alone for BuiltInTexts, then overlaid with the folder's own and
 * encoded again as an asset. Every other file of the folder must bear the name of a known table
 * and becomes one asset.
 */
using ProtoBuf;

namespace Hushery.Packer;

/// <summary>Encodes the fixed tables.</summary>
internal sealed class FixedTables
{
    private const string Texts = nameof(t_Localization);

    private readonly Mistakes mistakes;

    public FixedTables(string folder, string builtInFolder, Mistakes mistakes)
    {
        this.mistakes = mistakes;
        var textsFile = Path.Combine(builtInFolder, Texts + ".txt");
        var texts = ReadTexts(textsFile);
        // This must be done before the loop, which changes "texts".
        BuiltInTexts = Encode(new t_Localization_List { items = [.. texts.Values] });

        // The downloaded table replaces the built-in one whole, so it must hold those texts too.
        foreach (var file in SourceFile.Below(folder))
        {
            if (file.Name != Texts + ".txt")
                Add(file);
            else
                foreach (var (id, row) in ReadTexts(file.FullPath))
                    texts[id] = row;
        }
        // This stands outside the loop, so the asset exists even when the folder has no texts of
        // its own.
        Add(Texts, textsFile, new t_Localization_List { items = [.. texts.Values] });
    }

    public byte[] BuiltInTexts { get; }

    public List<Asset> Assets { get; } = [];

    private static byte[] Encode<T>(T table)
    {
        using var bytes = new MemoryStream();
        Serializer.Serialize(bytes, table);
        return bytes.ToArray();
    }

    private void Add(SourceFile file)
    {
        // The name is the path below the folder, so a table in a subfolder matches no case and is
        // refused. Each case names its row and list types, since the encoding goes by them.
        switch (file.Name)
        {
            case nameof(t_Banned_Words) + ".txt":
                Add(nameof(t_Banned_Words), file.FullPath, new t_Banned_Words_List { items = Rows<t_Banned_Words>(file) });
                break;
            case nameof(t_MetaGameDetails) + ".txt":
                Add(nameof(t_MetaGameDetails), file.FullPath, new t_MetaGameDetails_List { items = Rows<t_MetaGameDetails>(file) });
                break;
            case nameof(t_PlayerNames) + ".txt":
                Add(nameof(t_PlayerNames), file.FullPath, new t_PlayerNames_List { items = Rows<t_PlayerNames>(file) });
                break;
            default:
                mistakes.Add(file.FullPath, 0, "the client has no table of this name");
                break;
        }
    }

    private void Add<T>(string name, string source, T table) => Assets.Add(new Asset($"{XlsxData.CONF_DIR}{name}.bytes", Encode(table), source));

    private List<T> Rows<T>(SourceFile file) where T : class, new() => [.. TextTable.Read<T>(file.FullPath, mistakes).Select(entry => entry.Row)];

    /// <summary>
    /// Keeps the rows in the order of the file. Of two with the same id the first stays and the
    /// second is told; each file has its own dictionary, so replacing a built-in text is no
    /// mistake.
    /// </summary>
    private OrderedDictionary<int, t_Localization> ReadTexts(string file)
    {
        var texts = new OrderedDictionary<int, t_Localization>();
        foreach (var (row, line) in TextTable.Read<t_Localization>(file, mistakes))
            if (!texts.TryAdd(row.id, row))
                mistakes.Add(file, line, $"there is a text {row.id} already");
        return texts;
    }
}
