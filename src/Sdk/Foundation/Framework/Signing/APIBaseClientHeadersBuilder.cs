using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Makes a client's headers, signature included, for each request just before it is sent.</summary>
public interface APIBaseClientHeadersBuilder
{
    Dictionary<string, string> Build(HTTPRequest request, DateTime date);
}

/// <summary>Signs by the legacy scheme. The kinds of services differ in what they call the resource.</summary>
public abstract class AbstractSignHeadersBuilder(ServiceDefaultCommonHeadsBuilder commonHeadsBuilder) : APIBaseClientHeadersBuilder
{
    public Dictionary<string, string> Build(HTTPRequest request, DateTime date) =>
        commonHeadsBuilder.Build(ResourceOf(new RequestTarget(request.GetURL()).Path), request.GetRawParameters());

    protected abstract string ResourceOf(string path);
}

/// <summary>For services below "/client/".</summary>
public sealed class TrelvanSignHeadersBuilder(ServiceDefaultCommonHeadsBuilder builder) : AbstractSignHeadersBuilder(builder)
{
    protected override string ResourceOf(string path) => path.Contains("/client/") ? path.Replace("/client/", "") : "";
}

/// <summary>For services below "/api/".</summary>
public sealed class SignHeadersBuilder(ServiceDefaultCommonHeadsBuilder builder) : AbstractSignHeadersBuilder(builder)
{
    protected override string ResourceOf(string path) => path.Replace("/api/", "");
}
