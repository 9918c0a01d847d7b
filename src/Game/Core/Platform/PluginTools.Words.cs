public partial class PluginTools
{
    private List<t_Banned_Words>? BanWords;

    /// <summary>Deletes banned words in any letter case. What deletions join to a new one goes as well.</summary>
    public string ReplaceBannedWords(string text)
    {
        BanWords ??= GameDataMgr.Instance.table.GetBannedWordsList();
        var hasDeleted = false;
        foreach (var row in BanWords ?? [])
        {
            var word = row.BannedWord;
            int found;
            while (word.Length > 0 && (found = text.LastIndexOf(word, StringComparison.OrdinalIgnoreCase)) >= 0)
            {
                text = text.Remove(found, word.Length);
                hasDeleted = true;
            }
        }

        return hasDeleted && string.IsNullOrWhiteSpace(text) ? "Good" : text;
    }
}
