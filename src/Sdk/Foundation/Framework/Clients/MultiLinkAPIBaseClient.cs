using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Walks through the hosts of a service until one can be reached, and remembers that one.</summary>
public class MultiLinkAPIBaseClient(APIBaseClientHeadersBuilder headersBuilder, ServiceURLBuilder serviceURLBuilder) : APIBaseClient(headersBuilder)
{
    protected override IHTTPCall Send(HTTPRequest.Builder request, HTTPCallback callback)
    {
        var prefixes = serviceURLBuilder.GetPrefixes();
        return Execute(request.Domain(prefixes.FirstOrDefault()).Build(), new Walk(this, serviceURLBuilder, prefixes, callback));
    }

    private sealed class Walk(MultiLinkAPIBaseClient client, ServiceURLBuilder serviceURLBuilder, List<string> prefixes, HTTPCallback listener)
        : HTTPCallback
    {
        private const string Tag = "MultiLinkAPIBaseClient";
        private const long WrongDate = 80000001;

        public void OnResponse(HTTPRequest request, HTTPResponse response)
        {
            UniformLogger.Info(Tag, "Code:" + response.GetCode());
            if (response.GetCode() == 401 && IsWrongDate(response)) ComponentsManager.ShareInstance().GetServerTime()?.SyncServerTime();
            Pick();
            listener.OnResponse(request, response);
        }

        // Only a host that can't be reached is left; one that answers badly has been found.
        public void OnConnectionError(HTTPRequest request, HTTPException t)
        {
            var isUnreachable = HTTPException.IsUnreachable(t.GetError());
            if (isUnreachable && prefixes.Count > 1)
            {
                prefixes.RemoveAt(0);
                request.SetDomain(prefixes[0]);
                client.Execute(request, this);
                return;
            }
            if (!isUnreachable && prefixes.Count == 1) Pick();
            listener.OnConnectionError(request, t);
        }

        private void Pick()
        {
            if (prefixes.Count > 0) serviceURLBuilder.SetPickPrefix(prefixes[0]);
        }

        private static bool IsWrongDate(HTTPResponse response)
        {
            try
            {
                var reply = Json.ParseObject(response.GetBody()!.GetString());
                return (string?)reply["type"] == "api_gateway" && (long?)reply["code"] == WrongDate;
            }
            catch (Exception e)
            {
                UniformLogger.Info(Tag, "The refusal can't be read: " + e.GetType().Name);
                return false;
            }
        }
    }
}
