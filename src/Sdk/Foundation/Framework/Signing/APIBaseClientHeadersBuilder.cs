using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Makes a client's headers, signature included, for each request just before it is sent.</summary>
public interface APIBaseClientHeadersBuilder
{
    Dictionary<string, string> Build(HTTPRequest request, DateTime date);
}
