using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Hushery.Engine.Tests;

/// <summary>A loopback server that keeps each request's raw bytes and sends back what it is told to, one request a connection.</summary>
public sealed class RecordingServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Func<string, string?> reply;
    private readonly List<string> requests = [];

    // Without a hold on them the collector would close the connections of those who are left waiting.
    private readonly List<TcpClient> clients = [];

    /// <param name="reply">Gives the raw reply to a raw request; null leaves the client waiting.</param>
    public RecordingServer(Func<string, string?> reply)
    {
        this.reply = reply;
        listener.Start();
        _ = Serve();
    }

    public string Host => $"127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";

    public string Url => "http://" + Host;

    /// <summary>Each request as it came, one character a byte.</summary>
    public IReadOnlyList<string> Requests
    {
        get
        {
            lock (requests)
                return [.. requests];
        }
    }

    public static string Reply(string status, string body = "", string headers = "") =>
        $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {body.Length}\r\n{headers}\r\n{body}";

    public void Dispose()
    {
        listener.Dispose();
        lock (clients)
            clients.ForEach(client => client.Dispose());
    }

    private async Task Serve()
    {
        while (true)
        {
            TcpClient client;
            try
            {
                client = await listener.AcceptTcpClientAsync();
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException)
            {
                return;
            }
            lock (clients)
                clients.Add(client);
            _ = Answer(client);
        }
    }

    private async Task Answer(TcpClient client)
    {
        var stream = client.GetStream();
        var buffer = new byte[65536];
        var request = "";
        while (!IsWhole(request))
        {
            var count = await stream.ReadAsync(buffer);
            if (count == 0)
                return;
            request += Encoding.Latin1.GetString(buffer, 0, count);
        }
        lock (requests)
            requests.Add(request);
        if (reply(request) is not { } answer)
            return;
        await stream.WriteAsync(Encoding.Latin1.GetBytes(answer));
        client.Close();
    }

    private static bool IsWhole(string request)
    {
        var end = request.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        if (end < 0)
            return false;
        var length = request.Split("Content-Length: ") is [_, var rest, ..] ? int.Parse(rest[..rest.IndexOf('\r')]) : 0;
        return request.Length == end + 4 + length;
    }
}
