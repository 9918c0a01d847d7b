namespace Hushery.Engine;

/// <summary>One request on its way and, once done, its outcome. Belongs to the main thread.</summary>
public sealed class HttpTransfer : IOperation
{
    internal HttpTransfer(HttpRequest request) => Request = request;

    public HttpRequest Request { get; }

    public bool IsDone { get; private set; }
    public float Progress => throw new NotImplementedException();

    /// <summary>0 until a reply came.</summary>
    public int Status { get; private set; }

    /// <summary>The reply's headers; names are found in any letter case.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; private set; } = new Dictionary<string, string>();

    /// <summary>The reply's bytes, those of a failed status too.</summary>
    public byte[] Body { get; private set; } = [];

    public string Text => throw new NotImplementedException();

    /// <summary>Why there is no reply, or which failed status came; "" for a success.</summary>
    public string Error { get; private set; } = "";

    /// <summary>Done without a whole reply: not reached, broken off, timed out or aborted.</summary>
    public bool NoReply { get; private set; }

    /// <summary>The reply's status is 400 or above.</summary>
    public bool StatusIsFailure => Status >= 400;

    public long Received => throw new NotImplementedException();

    /// <summary>The length that the reply announced, 0 when it didn't.</summary>
    public long Announced => throw new NotImplementedException();

    /// <summary>Breaks the transfer off; it completes as one without a reply. No effect once it is done.</summary>
    public void Abort() => throw new NotImplementedException();
}
