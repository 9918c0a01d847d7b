/*
 * Numbers each distinct name on first request, under one lock, and turns numbers back into names.
 */
namespace Hushery.Engine;

/// <summary>Numbers for the names of shader values, so that materials compare numbers.</summary>
public static class ShaderProperty
{
    private static readonly Dictionary<string, int> Ids = [];
    private static readonly List<string> Names = [];

    /// <summary>
    /// Stays below both collections, since static initialisers run in textual order and Id needs
    /// them.
    /// </summary>
    public static readonly int MainTexture = Id("_MainTex");

    public static int Id(string name)
    {
        lock (Ids)
        {
            if (!Ids.TryGetValue(name, out var id))
            {
                // The number is the name's coming index in Names: after three names, the next gets
                // 3.
                Ids[name] = id = Names.Count;
                Names.Add(name);
            }
            return id;
        }
    }

    public static string NameOf(int id)
    {
        lock (Ids)
            return Names[id];
    }
}
