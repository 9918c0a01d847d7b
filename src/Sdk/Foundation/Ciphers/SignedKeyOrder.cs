namespace Trelvan.SDK.Foundation;

/// <summary>The order in which parameters are signed.</summary>
internal static class SignedKeyOrder
{
    // Neither key is moved when one begins with the other. That is no total order, so a library sort
    // would give another result than the publisher's services compute.
    public static List<KeyValuePair<string, string>> Sort(IEnumerable<KeyValuePair<string, string>> parameters)
    {
        var sorted = parameters.ToList();
        for (var last = sorted.Count - 1; last > 0; last--)
            for (var i = 0; i < last; i++)
                if (ComesAfter(sorted[i].Key, sorted[i + 1].Key))
                    (sorted[i], sorted[i + 1]) = (sorted[i + 1], sorted[i]);
        return sorted;
    }

    private static bool ComesAfter(string first, string second)
    {
        var common = first.AsSpan().CommonPrefixLength(second);
        return common < first.Length && common < second.Length && first[common] > second[common];
    }
}
