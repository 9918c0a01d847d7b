using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Headers that are asked for on every attempt, for values that depend on time.</summary>
public interface HTTPRequestHeadersDelegate
{
    Dictionary<string, string> GetHeaders();
}

/// <summary>One request to a service: where to, with what parameters, headers and body.</summary>
public sealed class HTTPRequest
{
    private readonly string? path;
    private readonly Dictionary<string, string> parameters;
    private readonly Dictionary<string, string>? parametersInput;
    private readonly HTTPRequestHeaders headers;
    private string? domain, url;
    private bool isRetried;

    private HTTPRequest(Builder builder)
    {
        (domain, path, Method) = (builder.domain, builder.path, builder.methodValue);
        headers = new HTTPRequestHeaders(builder.headersValue);
        HeadersDelegate = builder.headersDelegateValue;
        Config = builder.httpRequestConfig;
        Body = builder.bodyValue;
        parameters = builder.parametersCache;
        parametersInput = builder.parametersInput;
    }

    public string? Method { get; }

    public HTTPRequestHeadersDelegate? HeadersDelegate { get; }

    public HTTPRequestConfig? Config { get; }

    public HTTPRequestBody? Body { get; }

    /// <summary>The whole address as it is signed and sent; none without domain and path.</summary>
    public string? GetURL()
    {
        if (domain == null && path == null) return null;
        return url ??= URLAppendQuery(domain + path, parametersInput);
    }

    /// <summary>Points the request at another host.</summary>
    public void SetDomain(string? value)
    {
        domain = value;
        url = null;
    }

    /// <summary>Everything the request carries, from the path's query, the query and the form, for signing.</summary>
    public Dictionary<string, string> GetRawParameters() => parameters;

    public HTTPRequestHeaders GetHeaders() => headers;

    public bool GetIsRetried() => isRetried;

    public void SetIsRetried(bool value) => isRetried = value;

    public static string URLAppendQuery(string url, IReadOnlyDictionary<string, string>? queries)
    {
        if (!ArraysHelper.IsValid(queries)) return url;
        return url + (url.Contains('?') ? "&" : "?") + string.Join('&', queries.Select(x => x.Key + "=" + URLEncodeHelper.EscapeURL(x.Value, false)));
    }

    /// <summary>A builder with the request's values. Body and parameter maps are shared, headers and configuration copied.</summary>
    public static Builder NewBuilder(HTTPRequest request) => new(request);

    public sealed class Builder
    {
        internal string? domain, path, methodValue;
        internal Dictionary<string, string>? headersValue;
        internal HTTPRequestHeadersDelegate? headersDelegateValue;
        internal HTTPRequestBody? bodyValue;
        internal HTTPRequestConfig? httpRequestConfig;
        internal Dictionary<string, string> parametersCache = [];
        internal Dictionary<string, string>? parametersInput;

        public Builder()
        {
        }

        internal Builder(HTTPRequest request)
        {
            (domain, path, methodValue) = (request.domain, request.path, request.Method);
            headersValue = request.headers.GetHeaders();
            headersDelegateValue = request.HeadersDelegate;
            bodyValue = request.Body;
            httpRequestConfig = request.Config == null ? null : request.Config with { };
            (parametersCache, parametersInput) = (request.parameters, request.parametersInput);
        }

        public Builder Domain(string? value)
        {
            domain = value;
            return this;
        }

        /// <summary>The path, which may carry a query of its own, and the parameters to add to it.</summary>
        public Builder Path(string? value, Dictionary<string, string>? parameters = null)
        {
            path = value;
            parametersInput = parameters;
            parametersCache.AddAll(QueryOf(value));
            parametersCache.AddAll(parameters);
            return this;
        }

        public Builder Method(string value)
        {
            methodValue = value;
            return this;
        }

        public Builder Headers(Dictionary<string, string>? value)
        {
            headersValue = value;
            return this;
        }

        public Builder HeadersDelegate(HTTPRequestHeadersDelegate? value)
        {
            headersDelegateValue = value;
            return this;
        }

        public Builder RequestConfig(HTTPRequestConfig? value)
        {
            httpRequestConfig = value;
            return this;
        }

        public Builder Body(HTTPRequestBody value)
        {
            parametersCache.AddAll(value.GetForm());
            bodyValue = value;
            return this;
        }

        public HTTPRequest Build() => new(this);

        // A name that comes twice ends the reading.
        private static Dictionary<string, string> QueryOf(string? path)
        {
            var pairs = new Dictionary<string, string>();
            var parts = (path ?? "").Split('?', '\\');
            foreach (var pair in parts.Length < 2 ? [] : parts[1].Split('&'))
            {
                if (pair.Split('=', 2) is not [var name, var value] || pairs.TryAdd(name, value)) continue;
                Log.Error($"A request's query names '{name}' twice.");
                break;
            }
            return pairs;
        }
    }
}
