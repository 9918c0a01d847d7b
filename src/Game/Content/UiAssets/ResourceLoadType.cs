/// <summary>Where a template was looked for; named in the report when it is missing.</summary>
public enum ResourceLoadType
{
    RecesourceLoad,
    AssetBundle,
}
