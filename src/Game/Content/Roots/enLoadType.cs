/// <summary>How bundles are fetched.</summary>
public enum enLoadType
{
    /// <summary>Opened where they lie; the resource root names a local folder.</summary>
    eFile,

    /// <summary>Downloaded by <see cref="DownloadMgr"/>, then opened.</summary>
    eWebClient,

    /// <summary>Requested from the runtime, which has a cache of its own.</summary>
    eWebEngine,
}
