namespace Hushery.Packer;

/// <summary>Collects mistakes from any thread, so that one run shows all of them.</summary>
internal sealed class Mistakes
{
    private readonly HashSet<Mistake> found = [];

    public void Add(string file, int line, string message)
    {
        lock (found)
            found.Add(new Mistake(file, line, message));
    }

    public void RaiseIfAny()
    {
        if (found.Count > 0)
            throw new PackException([.. found.OrderBy(mistake => mistake.File, StringComparer.Ordinal).ThenBy(mistake => mistake.Line)]);
    }
}
