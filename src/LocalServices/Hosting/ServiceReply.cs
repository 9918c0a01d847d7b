using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

internal sealed record ServiceReply(byte[] Body, string ContentType, int Status = 200)
{
    public IReadOnlyList<(string Name, string Value)> Headers { get; init; } = [];

    /// <summary>Whether the connection breaks in the middle of the body.</summary>
    public bool IsCut { get; init; }

    public static ServiceReply Text(string text, string contentType, int status = 200) =>
        new(Encoding.UTF8.GetBytes(text), contentType, status);

    public static ServiceReply Json(JObject json, int status = 200) =>
        Text(json.ToString(Formatting.None), "application/json", status);
}
