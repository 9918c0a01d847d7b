namespace Trelvan.SDK.Foundation;

public delegate void ResponseListener(IHTTPConnection connection);

/// <summary>One transfer at a time. Before it has finished, every accessor reports a failure.</summary>
public interface IHTTPConnection
{
    /// <summary>Raises when the request must not be sent.</summary>
    void OpenConnection(HTTPRequest request);

    void Headers(IReadOnlyDictionary<string, string> headers);

    void SetConnectTimeout(int milliseconds);

    void SetReadTimeout(int milliseconds);

    /// <summary>GET.</summary>
    void List(HTTPRequest request, ResponseListener listener);

    /// <summary>POST.</summary>
    void Create(HTTPRequest request, ResponseListener listener);

    void Disconnect();

    /// <summary>The reply's status, -1 without one.</summary>
    int GetResponseCode();

    IReadOnlyDictionary<string, string> GetHeaderFields();

    bool IsHTTPError();

    bool IsNetworkError();

    string Error();

    byte[] GetResponse();
}
