using Hushery.Engine;

namespace Hushery.Packer;

/// <summary>Loads the assets of one root with the client's own readers, and notes which bundles their references lead into.</summary>
/// <param name="everywhere">The assets of all roots by how references name them.</param>
internal sealed class AssetReader(HashSet<Asset> own, ILookup<string, Asset> everywhere, Mistakes mistakes)
{
    private readonly Dictionary<(Asset Asset, Type Type), EngineObject?> loaded = [];
    private readonly HashSet<Asset> sound = [];
    private readonly HashSet<(string From, string To)> references = [];

    /// <summary>Checks everything but the pictures.</summary>
    public void CheckAll()
    {
        foreach (var asset in own.Where(asset => !asset.IsPicture && !sound.Contains(asset)))
            foreach (var error in AssetFile.Check(asset.Path, asset.Source, asset.Data, ResolverOf(asset)))
                mistakes.Add(asset.Source, error.Line, $"{error.Name}: {error.Message}");
        // Pictures that were referred to hold their files, and those of all books would fill the memory.
        loaded.Clear();
    }

    /// <summary>Null when it is of another type or has mistakes.</summary>
    public T? Load<T>(Asset asset) where T : EngineObject
    {
        try
        {
            return (T?)Load(asset, typeof(T));
        }
        catch (Exception e) when (e is FormatException or InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>Every other bundle that a bundle's references reach, also indirectly.</summary>
    public string[] DependenciesOf(string bundle)
    {
        List<string> reached = [bundle];
        for (var i = 0; i < reached.Count; i++)
            foreach (var (from, to) in references)
                if (from == reached[i] && !reached.Contains(to))
                    reached.Add(to);
        return [.. reached.Skip(1).Order(StringComparer.Ordinal)];
    }

    private EngineObject? Load(Asset asset, Type type)
    {
        if (loaded.TryGetValue((asset, type), out var found))
            return found;
        found = AssetFile.Read(asset.Path, asset.Source, asset.Data, type, ResolverOf(asset));
        sound.Add(asset);
        return loaded[(asset, type)] = found;
    }

    private TemplateResolver ResolverOf(Asset referrer) => (reference, type) =>
    {
        var meant = everywhere[reference].Where(asset => AssetFile.LoadsAs(asset.Path, type)).ToList();
        if (meant.Count == 0)
            return null;
        var target = meant.Find(own.Contains) ?? throw new FormatException($"'{reference}' lies in another root");
        references.Add((referrer.Bundle, target.Bundle));
        return Load(target, type);
    };
}
