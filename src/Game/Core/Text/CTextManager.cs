using System.Globalization;
using Framework;
using Hushery.Engine;

/// <summary>Holds the texts of the interface by their numbers.</summary>
[ScriptVisible]
public class CTextManager : CSingleton<CTextManager>
{
    private const string TableName = "t_Localization";

    private DictionaryView<int, t_Localization> m_textMap = new();

    protected override void Init()
    {
        base.Init();
        try
        {
            LoadBuiltin();
        }
        catch (InvalidDataException e)
        {
            Log.Exception(e, "The game starts without texts");
        }
    }

    public void LoadBuiltin() =>
        Take(Resources.Load<TextAsset>(TableName) is { } table ? XlsxData.Deserialize<t_Localization_List>(table.Bytes) : null);

    /// <summary>Takes the texts from the downloaded table.</summary>
    public void LoadAssetBundle() => Take(XlsxData.Deserialize<t_Localization_List>(XlsxData.CONF_DIR + TableName + ".bytes"));

    public bool IsTextLoaded() => m_textMap.Count > 0;

    /// <summary>The empty text when there is none of that number.</summary>
    public string GetText(int id) => m_textMap.TryGetValue(id, out var row) ? row.text : "";

    public static string GetText(int id, params object?[] args)
    {
        var text = Instance.GetText(id);
        return text.Length > 0 ? string.Format(CultureInfo.InvariantCulture, text, args) : $"text with tag [{id}] was not found!";
    }

    // The texts in use stay until the new ones are complete.
    private void Take(t_Localization_List? table)
    {
        if (table == null)
            throw new InvalidDataException($"The table {TableName} is missing or damaged.");

        var texts = new DictionaryView<int, t_Localization>(table.items.Count);
        foreach (var row in table.items)
        {
            if (texts.ContainsKey(row.id))
                throw new InvalidDataException($"The table {TableName} holds the number {row.id} twice.");
            texts.Add(row.id, row);
        }

        m_textMap = texts;
    }
}
