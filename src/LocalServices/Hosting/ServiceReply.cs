using System.Text;

namespace Hushery.LocalServices;

/// <summary>What goes wrong with a body; all but the missing length happen in its middle.</summary>
internal enum BodyFault { None, Reset, EarlyEnd, ChangedByte, NoLength }

internal sealed record ServiceReply(byte[] Body, string ContentType, int Status = 200)
{
    public IReadOnlyList<(string Name, string Value)> Headers { get; init; } = [];

    /// <summary>Sent in place of the body, from <see cref="Start"/> on.</summary>
    public string? File { get; init; }

    public long Start { get; init; }

    public Throttle? Throttle { get; init; }

    public BodyFault Fault { get; init; }

    /// <summary>The second half of the body waits for it.</summary>
    public Task? Rest { get; init; }

    public static ServiceReply Text(string text, string contentType, int status = 200) =>
        new(Encoding.UTF8.GetBytes(text), contentType, status);

    /// <summary>Takes over the connection in place of a body.</summary>
    public Conversation? Conversation { get; private init; }

    public static ServiceReply Upgrade(Conversation conversation) => new([], "") { Conversation = conversation };

    public static ServiceReply Json(object value, int status = 200) =>
        Text(ServiceJson.Write(value), "application/json", status);
}
