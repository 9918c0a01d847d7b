using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Signs by the legacy scheme. The kinds of services differ in what they call the resource.</summary>
public abstract class AbstractSignHeadersBuilder(ServiceDefaultCommonHeadsBuilder commonHeadsBuilder) : APIBaseClientHeadersBuilder
{
    public Dictionary<string, string> Build(HTTPRequest request, DateTime date) =>
        commonHeadsBuilder.Build(ResourceOf(RawAddress.Target(request.GetURL() ?? "").Split('?', 2)[0]), request.GetRawParameters());

    protected abstract string ResourceOf(string path);
}
