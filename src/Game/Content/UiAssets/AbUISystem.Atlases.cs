/*
 * Looks pictures up by atlas and picture name in m_atlasDict, which PreLoadAtlas fills too. The
 * one-string look-up and SetAtlasSprite load a missing atlas through LoadAtlas, which enters it
 * from the asset's callback. The two-name look-up doesn't load and logs an error instead.
 */
using Hushery.Engine;

// Atlases by name: the preloaded ones, and built-in ones from "UI/Atlas/".
public partial class AbUISystem
{
    public readonly Dictionary<string, AbAtlas?> m_atlasDict = [];

    /// <summary>The picture "atlas/name". Loads the atlas when it is needed.</summary>
    public Sprite? GetAtlasSprite(string text)
    {
        // "Main/coin/x" gives the atlas Main and the picture coin: later parts are ignored, and
        // text without a slash gives null.
        if (text.Split('/') is not [var atlasName, var spriteName, ..])
            return null;

        if (LiveAtlas(atlasName) == null)
            LoadAtlas(atlasName, null);
        // Looks again because LoadAtlas returns nothing; null if its callback has entered no atlas
        // by now.
        return LiveAtlas(atlasName)?[spriteName];
    }

    /// <summary>A picture of an atlas that is loaded already.</summary>
    public Sprite? GetAtlasSprite(string atlasName, string spriteName)
    {
        if (LiveAtlas(atlasName) is { } atlas)
            return atlas[spriteName];

        Log.Error($"The atlas '{atlasName}' is not loaded.");
        return null;
    }

    public void SetAtlasSprite(Image image, string atlasName, string spriteName)
    {
        // An entry that holds null counts as present here, so the image gets null and nothing is
        // loaded.
        if (m_atlasDict.TryGetValue(atlasName, out var atlas))
            image.Sprite = atlas?[spriteName];
        else
            LoadAtlas(atlasName, loaded => loaded.SetSprite(image, spriteName));
    }

    private AbAtlas? LiveAtlas(string name) => m_atlasDict.TryGetValue(name, out var atlas) && atlas.Exists() ? atlas : null;

    private void LoadAtlas(string name, Action<AbAtlas>? then)
    {
        var asset = bundleCommon.LoadImme(AbTag.Global, enResType.eAtlas, "UI/Atlas/" + name);
        asset?.Retain(this);
        asset?.AddCall(loaded =>
        {
            if (loaded.Get<AbAtlas>() is not { } atlas)
            {
                Log.Error($"'UI/Atlas/{name}' is no atlas.");
                return;
            }

            m_atlasDict[name] = atlas;
            then?.Invoke(atlas);
        });
    }
}
