public partial class PluginTools
{
    private List<t_Banned_Words>? BanWords;

    /// <summary>Deletes banned words in any letter case. What deletions join to a new one goes as well.</summary>
    public string ReplaceBannedWords(string text)
    {
        BanWords ??= GameDataMgr.Instance.table.GetBannedWordsList();
        foreach (var row in BanWords ?? [])
        {
            var word = row.BannedWord.ToLowerInvariant();
            var searched = text.ToLowerInvariant();
            int found;
            var hasDeleted = false;
            // Both strings are cut at the same index, so positions found in the lowered one stay
            // valid for the text. With the word "ab", "xaAbb" becomes "xab" and then "x". An empty
            // word would be found without end, hence the length check.
            while (word.Length > 0 && (found = searched.LastIndexOf(word, StringComparison.Ordinal)) >= 0)
            {
                searched = searched.Remove(found, word.Length);
                text = text.Remove(found, word.Length);
                hasDeleted = true;
            }

            // Only a text that deletions have emptied is replaced; one that was blank from the
            // start comes back unchanged.
            if (hasDeleted && string.IsNullOrWhiteSpace(text))
                return "Good";
        }

        return text;
    }
}
