using Hushery.Engine;

/// <summary>The fixed tables of the content.</summary>
[ScriptVisible]
public partial class XlsxData
{
    public static string CONF_DIR = "Assets/Bundle/Data/Common/";
    public static string BOOK_DIR = "Assets/Bundle/Data/BookDialog/";

    private List<t_Banned_Words>? mBannedWordsList;
    private List<t_PlayerNames>? m_PlayerNameList;
    private List<t_MetaGameDetails>? m_MetaGameDetailList;

    /// <summary>Null while the table can't be read.</summary>
    public List<t_Banned_Words>? GetBannedWordsList() =>
        mBannedWordsList ??= Deserialize<t_Banned_Words_List>(CONF_DIR + "t_Banned_Words.bytes")?.items;

    /// <summary>A random name: 0 for a man's, 1 for a woman's; empty for anything else.</summary>
    public string GetNameByType(int type)
    {
        m_PlayerNameList ??= Deserialize<t_PlayerNames_List>(CONF_DIR + "t_PlayerNames.bytes")?.items;
        if (m_PlayerNameList is not { Count: > 0 } names)
            return "";

        var row = names[Rng.Next(0, names.Count)];
        return type switch { 0 => row.male_name, 1 => row.female_name, _ => "" };
    }

    public t_MetaGameDetails? GetMetaGameById(int id)
    {
        m_MetaGameDetailList ??= Deserialize<t_MetaGameDetails_List>(CONF_DIR + "t_MetaGameDetails.bytes")?.items;
        return m_MetaGameDetailList?.Find(row => row.ID == id);
    }

    /// <summary>Books have their own tables; scripts still ask here.</summary>
    public object? GetBookDetailsById(int id) => null;

    public string GetLocalizationById(int id) => CTextManager.Instance.GetText(id);

    /// <summary>Takes over the downloaded texts; without them the present ones stay.</summary>
    public void GetLocalizationData()
    {
        try
        {
            CTextManager.Instance.LoadAssetBundle();
        }
        catch (Exception e) when (e is InvalidDataException or BundleNotOpenException)
        {
            Log.Warning($"{e.Message} The texts stay as they are.");
        }
    }
}
