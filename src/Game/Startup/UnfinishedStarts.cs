using Hushery.Engine;

/// <summary>
/// Counts the runs that died before the library had stood for a minute. After two in a row a fetched file may be the reason, and would
/// be again: all of them are fetched anew. What is the player's lies elsewhere.
/// </summary>
public static class UnfinishedStarts
{
    private const int Most = 2;

    /// <summary>For the start, before anything that was fetched is read.</summary>
    public static void Begin()
    {
        var failed = KeyValueStore.GetInt(nameof(UnfinishedStarts));
        if (failed >= Most)
        {
            Log.Warning($"The last {failed} runs ended before or soon after the library opened. All content is fetched anew.");
            ForgetContent();
            failed = 0;
        }

        KeyValueStore.SetInt(nameof(UnfinishedStarts), failed + 1);
        // This start may die at any moment.
        KeyValueStore.Flush();
    }

    /// <summary>The library has stood long enough, or the program is closed in order.</summary>
    public static void End() => KeyValueStore.Delete(nameof(UnfinishedStarts));

    private static void ForgetContent()
    {
        CFileManager.DeleteDirectory(BundleCache.Folder);
        CFileManager.DeleteDirectory(AbUtility.CacheFolder);
        CFileManager.DeleteDirectory(DownloadMgr.CacheFolder);
        LaunchLoadingForm.ForgetPicture();
    }
}
