using Hushery.Engine;

/// <summary>The root of the tables, the book previews and the image wall.</summary>
[HotPatchable]
public class AbResBundle_DataTable : AbWork
{
    private static readonly string[] roots = ["assets/bundle/data", "assets/bundle/bookpreview", "assets/bundle/imagewall"];

    public static bool IsDataTableAsset(string? assetName)
    {
        if (!string.IsNullOrEmpty(assetName))
            return roots.Any(root => assetName.Contains(root, StringComparison.OrdinalIgnoreCase));

        LOG.Error("--资源为空---->" + assetName);
        return false;
    }
}
