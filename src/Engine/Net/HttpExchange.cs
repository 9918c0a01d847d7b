using System.Net;

namespace Hushery.Engine;

/// <summary>Sends a request and follows redirects by hand, so that headers don't travel to other servers.</summary>
internal static class HttpExchange
{
    private const int MaximumRedirects = 10;

    // No cookies, no cache, no decompression, no headers of its own.
    private static readonly HttpMessageInvoker network = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        AutomaticDecompression = DecompressionMethods.None,
        MaxConnectionsPerServer = 100,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        ActivityHeadersPropagator = null,
        Proxy = new ProxyExceptLoopback(HttpClient.DefaultProxy),
        ConnectCallback = FirstAnswer.Connect,
    });

    /// <summary>The network, or what a test has put in its place. Raises for an address that must not be reached.</summary>
    public static HttpMessageInvoker ClientFor(Uri address)
    {
        HttpTransport.Guard?.Invoke(address);
        return HttpTransport.Handler is { } handler ? new(handler, disposeHandler: false) : network;
    }

    /// <summary>Completes when the reply's headers are there. The body is still to be read.</summary>
    public static async Task<HttpResponseMessage> Send(HttpRequest request, CancellationToken stop)
    {
        var first = RawAddress.Parse(request.Url);
        var address = first;
        for (var redirects = 0; ; redirects++)
        {
            using var message = Message(request, address, RawAddress.SameOrigin(first, address));
            var reply = await ClientFor(address).SendAsync(message, stop).ConfigureAwait(false);
            if (redirects == MaximumRedirects || Next(request, address, reply) is not { } next)
                return reply;
            reply.Dispose();
            address = next;
        }
    }

    /// <summary>The reply's headers under their names as received, in any letter case.</summary>
    public static Dictionary<string, string> Headers(HttpResponseMessage reply)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var header in reply.Headers.NonValidated)
            headers[header.Key] = header.Value.ToString();
        foreach (var header in reply.Content.Headers.NonValidated)
            headers[header.Key] = header.Value.ToString();
        return headers;
    }

    /// <summary>"HTTP 404 Not Found", whatever phrase the server sent.</summary>
    public static string Describe(HttpStatusCode status) => $"HTTP {(int)status} {new HttpResponseMessage(status).ReasonPhrase}".TrimEnd();

    private static Uri? Next(HttpRequest request, Uri address, HttpResponseMessage reply)
    {
        if (request.Redirects == RedirectPolicy.None || request.Method != "GET" || (int)reply.StatusCode is not (301 or 302 or 303 or 307 or 308))
            return null;
        if (!reply.Headers.NonValidated.TryGetValues("Location", out var location))
            return null;
        try
        {
            var next = RawAddress.Follow(address, location.ToString());
            var allowed = request.Redirects == RedirectPolicy.All
                ? next.Scheme == "https" || address.Scheme == "http"
                : RawAddress.SameOrigin(address, next);
            return allowed ? next : null;
        }
        catch (UriFormatException)
        {
            return null;
        }
    }

    private static HttpRequestMessage Message(HttpRequest request, Uri address, bool home)
    {
        var message = new HttpRequestMessage(new HttpMethod(request.Method), address)
        {
            Version = HttpVersion.Version11,
            VersionPolicy = HttpVersionPolicy.RequestVersionExact,
        };
        if (home && (request.Body != null || request.ContentType != null || request.Method is not ("GET" or "HEAD")))
        {
            message.Content = new ByteArrayContent(request.Body ?? []);
            if (request.ContentType != null)
                message.Content.Headers.TryAddWithoutValidation("Content-Type", request.ContentType);
        }
        foreach (var (name, value) in request.Headers)
        {
            if (home || name.Equals("Range", StringComparison.OrdinalIgnoreCase))
                Add(message, name, value);
        }
        return message;
    }

    // Values were checked when they were set; the platform's own check refuses some that must pass.
    private static void Add(HttpRequestMessage message, string name, string value)
    {
        if (message.Headers.TryAddWithoutValidation(name, value))
            return;
        var content = (message.Content ??= new ByteArrayContent([])).Headers;
        content.Remove(name);
        content.TryAddWithoutValidation(name, value);
    }

    /// <summary>The system's proxy; the platform would send requests to this machine there too.</summary>
    private sealed class ProxyExceptLoopback(IWebProxy system) : IWebProxy
    {
        public ICredentials? Credentials { get => system.Credentials; set => system.Credentials = value; }

        public Uri? GetProxy(Uri destination) => destination.IsLoopback ? null : system.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
    }
}
