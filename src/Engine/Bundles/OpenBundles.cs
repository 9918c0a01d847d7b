namespace Hushery.Engine;

/// <summary>The bundles that are open, and the closed ones that an open one still needs.</summary>
internal static class OpenBundles
{
    private static readonly List<Bundle> bundles = [];

    static OpenBundles() => ProcessState.Register(() =>
    {
        foreach (var bundle in bundles)
            bundle.Release();
        bundles.Clear();
    });

    public static void Add(Bundle bundle) => bundles.Add(bundle);

    /// <summary>Who answers to this name: the last one opened, and a closed one only when none is open.</summary>
    public static Bundle? Find(string name) =>
        bundles.FindLast(bundle => bundle.IsOpen && bundle.Name == name) ?? bundles.FindLast(bundle => bundle.Name == name);

    public static SceneObject? FindScene(string name)
    {
        for (var i = bundles.Count - 1; i >= 0; i--)
            if (bundles[i].IsOpen && bundles[i].LoadScene(name) is { } scene)
                return scene;
        return null;
    }

    public static void ReleaseUnneeded()
    {
        var needed = bundles.FindAll(bundle => bundle.IsOpen);
        var names = new HashSet<string>();
        for (var i = 0; i < needed.Count; i++)
            foreach (var name in needed[i].Needs)
                if (names.Add(name) && Find(name) is { IsOpen: false } closed)
                    needed.Add(closed);
        foreach (var bundle in bundles.Except(needed).ToList())
        {
            bundles.Remove(bundle);
            bundle.Release();
        }
    }
}
