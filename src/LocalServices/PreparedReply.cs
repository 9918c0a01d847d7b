namespace Hushery.LocalServices;

/// <summary>An answer that stands in for the ordinary one.</summary>
public sealed class PreparedReply
{
    private PreparedReply()
    {
    }

    /// <summary>Takes the connection and never answers.</summary>
    public static PreparedReply Silence { get; } = new() { IsSilent = true };

    /// <summary>The ordinary answer, broken off in the middle of its body.</summary>
    public static PreparedReply CutBody { get; } = new() { IsCut = true };

    /// <summary>Status 200 with a text that is no JSON.</summary>
    public static PreparedReply BrokenText { get; } = Status(200, "<html>no such thing");

    internal bool IsSilent { get; private init; }

    internal bool IsCut { get; private init; }

    internal Task? Released { get; private init; }

    internal int? EnvelopeCode { get; private init; }

    internal string EnvelopeMessage { get; private init; } = "";

    internal ServiceReply? Reply { get; private init; }

    /// <summary>The service's own envelope with this code and no data.</summary>
    public static PreparedReply Code(int code, string message = "") =>
        new() { EnvelopeCode = code, EnvelopeMessage = message };

    public static PreparedReply Status(int status, string body = "", params (string Name, string Value)[] headers) =>
        new() { Reply = ServiceReply.Text(body, "text/plain; charset=utf-8", status, headers) };

    public static PreparedReply Redirect(string location, int status = 302) =>
        Status(status, "", ("Location", location));

    /// <summary>The ordinary answer, worked out and sent once the task has ended.</summary>
    public static PreparedReply After(Task released) => new() { Released = released };
}
