using Hushery.Engine;

/// <summary>The fixed tables of the content.</summary>
public partial class XlsxData
{
    public static string CONF_DIR = "Assets/Bundle/Data/Common/";

    private List<t_Banned_Words>? mBannedWordsList;

    /// <summary>Null while the table can't be read.</summary>
    public List<t_Banned_Words>? GetBannedWordsList() =>
        mBannedWordsList ??= Deserialize<t_Banned_Words_List>(CONF_DIR + "t_Banned_Words.bytes")?.items;

    public string GetLocalizationById(int id) => CTextManager.Instance.GetText(id);

    /// <summary>Takes over the downloaded texts; without them the present ones stay.</summary>
    public void GetLocalizationData()
    {
        try
        {
            CTextManager.Instance.LoadAssetBundle();
        }
        catch (InvalidDataException e)
        {
            Log.Warning($"{e.Message} The texts stay as they are.");
        }
    }
}
