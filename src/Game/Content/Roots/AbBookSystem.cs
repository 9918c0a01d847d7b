using Hushery.Engine;

/// <summary>The root of the open book.</summary>
[HotPatchable]
public class AbBookSystem(int bookID) : OnDemandRoot("book_" + bookID)
{
    public readonly int bookID = bookID;

    static AbBookSystem() => ProcessState.Register(() => Instance = null);

    /// <summary>Null while no book is open.</summary>
    public static AbBookSystem? Instance { get; private set; }

    private protected override bool IsCurrent => Instance == this;

    private protected override string BundleFolder => AbUtility.bookUri + rootPath;

    private protected override string Version => UserDataManager.Instance.GetBookVersion(bookID) ?? "";

    // The lines may be newer than the version that this run has heard of, and a cache on the way keeps the index of that one.
    private protected override string IndexAddress =>
        GetConfigUrl(UserDataManager.Instance.bookJDTFormSever?.data?.dialog_version is { } lines ? $"{Version}_{lines.version}" : Version);

    /// <summary>The root of this book. That of another book is disposed.</summary>
    public static AbBookSystem Create(int bookID)
    {
        if (Instance?.bookID == bookID)
            return Instance;

        Instance?.Dispose();
        return Instance = new AbBookSystem(bookID);
    }

    /// <summary>Calls back once the index is there; never, if another book is opened first.</summary>
    public void InitSys(Action? callback) => EnsureIndex(callback);

    public override void LoadConfig(string filename) => ReadIndex(filename);

    public override string GetConfigUrl(string strVer) =>
        AbUtility.IsFileMode ? AbUtility.abReadonlyPath + rootPath + "config" : $"{BundleFolder}config?{strVer}";

    /// <summary>Closes the book's bundles, whoever holds them. What is on the screen keeps its pictures.</summary>
    public virtual void Dispose()
    {
        ReleaseAll();
        if (IsCurrent)
            Instance = null;
    }
}
