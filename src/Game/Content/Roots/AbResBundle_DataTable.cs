/// <summary>The root of the tables, the book previews and the image wall.</summary>
public class AbResBundle_DataTable(string rootPath) : LaunchRoot(rootPath)
{
    public const string assetname_prefix = "assets/bundle/data";
    public const string preview_prefix = "assets/bundle/bookpreview";
    public const string spine_prefix = "assets/bundle/imagewall";

    private protected override string BundleFolder => AbUtility.abUriDatatable;

    private protected override string Version => UserDataManager.Instance.DataTableVersion;

    /// <summary>Whether a path belongs to this root rather than to the common one.</summary>
    public static bool IsDataTableAsset(string? assetName)
    {
        return Has(assetname_prefix) || Has(preview_prefix) || Has(spine_prefix);

        bool Has(string prefix) => assetName?.Contains(prefix, StringComparison.OrdinalIgnoreCase) == true;
    }
}
