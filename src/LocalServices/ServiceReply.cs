/*
 * Holds one reply as bytes with content type, status and headers; Json writes compact text and
 * hands it to Text, which encodes it as UTF-8 for the constructor.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

internal sealed class ServiceReply(
    byte[] body, string contentType, int status = 200, params (string Name, string Value)[] headers)
{
    /// <summary>
    /// The array given to the constructor, not a copy, so later changes to it show here.
    /// </summary>
    public byte[] Body => body;

    public string ContentType => contentType;

    public int Status => status;

    public IReadOnlyList<(string Name, string Value)> Headers => headers;

    public static ServiceReply Text(
        string text, string contentType, int status = 200, params (string Name, string Value)[] headers) =>
        new(Encoding.UTF8.GetBytes(text), contentType, status, headers);

    public static ServiceReply Json(JObject json, int status = 200) =>
        Text(json.ToString(Formatting.None), "application/json", status);
}
