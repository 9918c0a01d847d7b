namespace Trelvan.SDK.Framework;

/// <summary>For services below "/client/".</summary>
public sealed class TrelvanSignHeadersBuilder(ServiceDefaultCommonHeadsBuilder builder) : AbstractSignHeadersBuilder(builder)
{
    protected override string ResourceOf(string path) => path.Contains("/client/") ? path.Replace("/client/", "") : "";
}
