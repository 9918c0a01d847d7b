/// <summary>Where a link of the invitation service leads.</summary>
/// <param name="Parameters">Texts, or tables of the same kind; null when the link has none.</param>
public sealed record LinkScene(string Path, IReadOnlyDictionary<string, object>? Parameters);
