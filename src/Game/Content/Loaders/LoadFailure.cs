/// <summary>What a bundle's failed load says about the next try.</summary>
internal enum LoadFailure
{
    /// <summary>It would fail alike.</summary>
    ForGood,

    /// <summary>It may succeed.</summary>
    MayPass,

    /// <summary>What came was not the bundle, or the server has no such file. Another index may help.</summary>
    OfNoUse,
}
