using System.Text;

namespace Hushery.LocalServices;

/// <summary>An answer that stands in for the ordinary one.</summary>
public sealed class PreparedReply
{
    private readonly Func<OrdinaryReplies, CancellationToken, Task<ServiceReply>> make;

    private PreparedReply(Func<OrdinaryReplies, CancellationToken, Task<ServiceReply>> make) => this.make = make;

    private PreparedReply(Func<OrdinaryReplies, ServiceReply> make)
        : this((ordinary, _) => Task.FromResult(make(ordinary)))
    {
    }

    /// <summary>Takes the request and never answers.</summary>
    public static PreparedReply Silence { get; } = After(Task.Delay(Timeout.Infinite));

    /// <summary>Does the request's work and never answers.</summary>
    public static PreparedReply Unanswered { get; } = HeldUntil(Task.Delay(Timeout.Infinite));

    /// <summary>The ordinary answer, with the connection reset in the middle of its body.</summary>
    public static PreparedReply CutBody { get; } = With(BodyFault.Reset);

    /// <summary>The ordinary answer, with the connection closed cleanly in the middle of its body.</summary>
    public static PreparedReply EndsEarly { get; } = With(BodyFault.EarlyEnd);

    /// <summary>The ordinary answer, without its length being announced.</summary>
    public static PreparedReply NoLength { get; } = With(BodyFault.NoLength);

    /// <summary>The ordinary answer, with the byte in the middle of its body changed.</summary>
    public static PreparedReply ChangedByte { get; } = With(BodyFault.ChangedByte);

    /// <summary>The whole file with status 200, also when a part was asked for.</summary>
    public static PreparedReply RangeIgnored { get; } = new(ordinary =>
    {
        var reply = ordinary.Answer();
        return reply.Status == 206 ? reply with { Status = 200, Start = 0, Headers = [] } : reply;
    });

    /// <summary>The ordinary answer in other words.</summary>
    public static PreparedReply Rewritten(Func<string, string> rewrite) => new(ordinary =>
    {
        var reply = ordinary.Answer();
        return ServiceReply.Text(rewrite(Encoding.UTF8.GetString(reply.Body)), reply.ContentType, reply.Status);
    });

    /// <summary>Status 200 with a text that is no JSON.</summary>
    public static PreparedReply BrokenText { get; } = Status(200, "<html>");

    /// <summary>The service's own envelope with this code and no data. Only the game server sends the message.</summary>
    public static PreparedReply Code(int code, string message = "") => new(ordinary => ordinary.Refuse(code, message));

    public static PreparedReply Status(int status, string body = "", params (string Name, string Value)[] headers) =>
        new(_ => ServiceReply.Text(body, "text/plain; charset=utf-8", status) with { Headers = headers });

    public static PreparedReply Redirect(string location, int status = 302) =>
        Status(status, "", ("Location", location));

    /// <summary>The ordinary answer, worked out and sent once the task has ended.</summary>
    public static PreparedReply After(Task released) =>
        new(async (ordinary, aborted) =>
        {
            await released.WaitAsync(aborted);
            return ordinary.Answer();
        });

    /// <summary>The ordinary answer, worked out at once and sent when the task has ended.</summary>
    /// <param name="givenUp">Called on a pool thread when the client waits no longer.</param>
    public static PreparedReply HeldUntil(Task released, Action? givenUp = null) =>
        new(async (ordinary, aborted) =>
        {
            var reply = ordinary.Answer();
            using var end = aborted.Register(() => givenUp?.Invoke());
            await released.WaitAsync(aborted);
            return reply;
        });

    /// <summary>The ordinary answer: half of its body at once, the rest when the task has ended.</summary>
    public static PreparedReply HalfUntil(Task released) => new(ordinary => ordinary.Answer() with { Rest = released });

    /// <summary>This answer. The action runs before it leaves, and may prepare what is to follow.</summary>
    public PreparedReply Then(Action action) =>
        new(async (ordinary, aborted) =>
        {
            var reply = await make(ordinary, aborted);
            action();
            return reply;
        });

    internal Task<ServiceReply> Make(OrdinaryReplies ordinary, CancellationToken aborted) => make(ordinary, aborted);

    private static PreparedReply With(BodyFault fault) => new(ordinary => ordinary.Answer() with { Fault = fault });

    /// <summary>What the asked service would say by itself.</summary>
    internal readonly record struct OrdinaryReplies(Func<ServiceReply> Answer, Func<int, string, ServiceReply> Refuse);
}
