/*
 * Sends signed or plain requests to a running LocalServer and hands back the parsed or raw reply.
 * Account goes through Signed, which signs the headers and the request line with a key the server
 * gives for the game's id; Game adds the game's headers, and Post and Get send nearly bare
 * requests. All of them end in Send. GameToken and Session are read at each Game call, so a test
 * can set them between calls.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

/// <summary>Asks a server over real HTTP, as one device.</summary>
internal sealed class TestClient(LocalServer server, string device = "device-1") : IDisposable
{
    private const string GameId = "10000100001";

    /// <summary>
    /// Redirects reach the test as replies, and no proxy of the machine comes between. The address
    /// is read here, once, so the server must already run.
    /// </summary>
    private readonly HttpClient http = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false })
    {
        BaseAddress = new Uri(server.Address),
    };

    public string GameToken { get; set; } = "";

    /// <summary>What the game's calls say about the publisher's account.</summary>
    public (string Id, string AccessKey) Session { get; set; } = ("", "");

    public void Dispose() => http.Dispose();

    /// <summary>A signed request to the publisher's services.</summary>
    public async Task<JObject> Account(string method, string path, string parameters = "")
    {
        using var reply = await Signed(method, path, parameters);
        return JObject.Parse(await reply.Content.ReadAsStringAsync());
    }

    /// <inheritdoc cref="Account"/>
    public Task<HttpResponseMessage> Signed(string method, string path, string parameters, params (string Name, string Value)[] further)
    {
        // A GET carries its parameters in the signed target, as in /a?x=1; other methods send them
        // as the body, which the signature covers through its digest.
        var target = method == "GET" && parameters != "" ? $"{path}?{parameters}" : path;
        var body = Encoding.UTF8.GetBytes(method == "GET" ? "" : parameters);
        // This order is also that of the signed text and of the list of names, and the three must
        // agree.
        var headers = new List<(string Name, string Value)>
        {
            ("date", server.Clock.Now.ToString("r", CultureInfo.InvariantCulture)),
            ("trelvan-udid", device),
        };
        if (method != "GET")
            headers.Add(("digest", "SHA-256=" + Convert.ToBase64String(SHA256.HashData(body))));
        var text = string.Concat(headers.Select(header => $"{header.Name}: {header.Value}\n")) + $"{method} {target}";
        var signature = Convert.ToBase64String(
            HMACSHA256.HashData(Encoding.UTF8.GetBytes(server.SecretKey(GameId)), Encoding.UTF8.GetBytes(text)));
        // Collected before Authorization joins the list, as it can't sign itself; a POST gives
        // "date trelvan-udid digest".
        var names = string.Join(' ', headers.Select(header => header.Name));
        headers.Add(("Authorization", $"hmac username=\"{GameId}\", algorithm=\"hmac-sha256\", "
            + $"headers=\"{names} request-line\", signature=\"{signature}\""));

        // The further headers are added after signing, so the signature doesn't cover them.
        return Send(method, target, body, [.. headers, .. further]);
    }

    /// <summary>A call to the game server, with all common headers but one.</summary>
    public async Task<JObject> Game(string method, string target, string form = "", string without = "")
    {
        var headers = new List<(string Name, string Value)>
        {
            ("phoneimei", device), ("token", GameToken), ("lang", "EN"), ("version", "1.5.7"), ("access-token", Session.AccessKey),
            ("system-type", "1"), ("trelvanid", Session.Id),
        };
        headers.RemoveAll(header => header.Name == without);
        using var reply = await Send(method, target, Encoding.UTF8.GetBytes(form), headers);
        // Throws on a status outside 200 to 299, where Post reports it instead.
        reply.EnsureSuccessStatusCode();
        return JObject.Parse(await reply.Content.ReadAsStringAsync());
    }

    public async Task<(int Status, string Text)> Post(string target, string form)
    {
        using var reply = await Send("POST", target, Encoding.UTF8.GetBytes(form), []);
        return ((int)reply.StatusCode, await reply.Content.ReadAsStringAsync());
    }

    public Task<HttpResponseMessage> Get(string target, params (string Name, string Value)[] headers) =>
        Send("GET", target, [], [("Trelvan-UDID", device), .. headers]);

    private async Task<HttpResponseMessage> Send(
        string method, string target, byte[] body, IEnumerable<(string Name, string Value)> headers)
    {
        using var request = new HttpRequestMessage(new HttpMethod(method), target);
        if (method != "GET")
        {
            request.Content = new ByteArrayContent(body);
            request.Content.Headers.ContentType = new("application/x-www-form-urlencoded");
        }
        foreach (var (name, value) in headers)
            request.Headers.TryAddWithoutValidation(name, value);
        // Awaited here because the request is disposed on return; the reply is the caller's to
        // dispose.
        return await http.SendAsync(request);
    }
}
