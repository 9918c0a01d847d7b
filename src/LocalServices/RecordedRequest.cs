using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.WebUtilities;

namespace Hushery.LocalServices;

/// <summary>A request as it arrived. Header names are found in any letter case.</summary>
public sealed class RecordedRequest
{
    public RecordedRequest(string method, string target, IReadOnlyDictionary<string, string> headers, byte[] body)
    {
        Method = method;
        Target = target;
        Headers = headers;
        Body = body;

        // The client joins the parameters of some game calls to their name with "&".
        var query = GameProtocol.IsCall(target) ? target.IndexOfAny(['?', '&']) : target.IndexOf('?');
        Path = query < 0 ? target : target[..query];
        Query = query < 0 ? "" : target[(query + 1)..];
    }

    public string Method { get; }

    /// <summary>Path and query, byte for byte as sent.</summary>
    public string Target { get; }

    public string Path { get; }

    public string Query { get; }

    public IReadOnlyDictionary<string, string> Headers { get; }

    public byte[] Body { get; }

    public string Text => Encoding.UTF8.GetString(Body);

    public string Header(string name) => Headers.GetValueOrDefault(name, "");

    public bool HasForm =>
        Header("Content-Type").StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase);

    /// <summary>The fields and files of a multipart form; none for any other body.</summary>
    public IReadOnlyList<FormPart> Parts => field ??= FormPart.ReadAll(Header("Content-Type"), Body);

    /// <summary>The decoded texts of query and form, in the order sent. Of two with one name the later counts.</summary>
    public OrderedDictionary<string, string> Parameters
    {
        get
        {
            var parameters = new OrderedDictionary<string, string>();
            foreach (var text in new[] { Query, HasForm ? Text : "" })
                foreach (var pair in new QueryStringEnumerable(text))
                    parameters[pair.DecodeName().ToString()] = pair.DecodeValue().ToString();
            foreach (var part in Parts.Where(part => part.FileName == null))
                parameters[part.Name] = part.Text;
            return parameters;
        }
    }

    public string Parameter(string name) => Parameters.GetValueOrDefault(name, "");

    internal static async Task<RecordedRequest> Read(HttpContext context)
    {
        using var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body, context.RequestAborted);
        var target = context.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget;
        var headers = context.Request.Headers.ToDictionary(
            header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase);
        return new RecordedRequest(context.Request.Method, target, headers, body.ToArray());
    }
}
