namespace Trelvan.SDK.Framework;

/// <summary>For services below "/api/".</summary>
public sealed class SignHeadersBuilder(ServiceDefaultCommonHeadsBuilder builder) : AbstractSignHeadersBuilder(builder)
{
    protected override string ResourceOf(string path) => path.Replace("/api/", "");
}
