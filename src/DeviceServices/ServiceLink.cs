using System.Net;
using System.Text;
using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>The stand-ins' way to the local services. Every call is answered once, on the main thread, in a later frame.</summary>
public sealed class ServiceLink(string? address)
{
    private const int TimeoutSeconds = 10;

    /// <summary>False with real servers. A stand-in that needs the services then answers "unavailable".</summary>
    public bool IsAvailable => !string.IsNullOrEmpty(address);

    public void Get(string path, IEnumerable<(string Name, string Value)> query, Action<ServiceAnswer> done) =>
        Send(new("GET", $"{address}{path}?{Encode(query)}".TrimEnd('?')), done);

    public void Post(string path, IEnumerable<(string Name, string Value)> form, Action<ServiceAnswer> done) =>
        Post(path, "application/x-www-form-urlencoded", Encoding.UTF8.GetBytes(Encode(form)), done);

    public void Post(string path, string contentType, byte[] body, Action<ServiceAnswer> done) =>
        Send(new("POST", address + path) { ContentType = contentType, Body = body }, done);

    private static string Encode(IEnumerable<(string Name, string Value)> fields) =>
        string.Join('&', fields.Select(field => $"{WebUtility.UrlEncode(field.Name)}={WebUtility.UrlEncode(field.Value)}"));

    private void Send(HttpRequest request, Action<ServiceAnswer> done)
    {
        if (!IsAvailable)
        {
            MainThread.Post(() => done(ServiceAnswer.None));
            return;
        }
        request.TimeoutSeconds = TimeoutSeconds;
        HttpTransport.Shared.Send(request, transfer => done(transfer.NoReply ? ServiceAnswer.None : new(transfer.Status, transfer.Text)));
    }
}
