/*
 * Checks what the log hands to its sinks: which lines arrive, how secrets are blanked, how long
 * messages are cut, and that a failing sink or terminal does not harm the caller. Most tests
 * attach a LogCapture and read its lines back; the state of the log is shared by the process, so
 * Dispose clears it after each case.
 */
namespace Hushery.Engine.Tests;

public sealed class LogTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void SinksSeeEveryLineMarkedAsKeptOrDropped()
    {
        // Added first and throws at every line, so the capture behind it shows that one bad sink
        // does not keep lines from the next.
        Log.AddSink(new BrokenSink());
        using var log = new LogCapture();
        Log.MinimumLevel = LogLevel.Warning;
        Log.Info("detail");
        try
        {
            // Really thrown, because only then does the exception carry a stack that names this
            // method.
            throw new InvalidOperationException("why");
        }
        catch (Exception e)
        {
            Log.Exception(e, "Opening");
        }
        // The level does not hide a line from sinks; it only marks it as not kept.
        Assert.Equal([(false, LogLevel.Info, "detail"), (true, LogLevel.Exception, "Opening: InvalidOperationException: why")],
            log.Lines.Select(l => (l.Kept, l.Level, l.Text)));
        Assert.Contains(nameof(SinksSeeEveryLineMarkedAsKeptOrDropped), log.Lines[1].Stack);

        // A sink that comes late can ask for the earlier lines and gets the dropped one too.
        var late = new LogCapture(replay: true);
        Assert.Equal(log.Lines, late.Lines);
    }

    [Theory]
    [InlineData("token=abc&x=1", "token=***&x=1")]
    [InlineData("{\"Token\": \"a \\\"b\", \"x\": 1}", "{\"Token\": \"***\", \"x\": 1}")]
    [InlineData("{\\\"sso_token\\\":\\\"abc\\\",\\\"x\\\":1}", "{\\\"sso_token\\\":\\\"***\\\",\\\"x\\\":1}")]
    [InlineData("cut: {\"token\": \"ab", "cut: {\"token\": \"***")]
    [InlineData("{\"token\":[\"abc\"],\"x\":1}", "{\"token\":[\"***\"],\"x\":1}")]
    [InlineData("[token] => abc [x] => 1", "[token] => *** [x] => 1")]
    [InlineData("[\"token\"]=>\n string(3) \"abc\"", "[\"token\"]=>\n string(3) \"***\"")]
    [InlineData("purchaseToken: abc, x", "purchaseToken: ***, x")]
    [InlineData("Authorization: Bearer a.b.c", "Authorization: ***")]
    [InlineData("email = a@b.c", "email = ***")]
    [InlineData("access-key=1 idfa=2 idfax=3", "access-key=*** idfa=*** idfax=3")]
    [InlineData("tokens: 3, no token here, monkey: 1", "tokens: 3, no token here, monkey: 1")]
    [InlineData("token=", "token=")]
    public void ValuesOfNamedFieldsAreNeverWritten(string message, string written)
    {
        // Adds a name to those known already. Names match as a whole, so idfa is blanked and idfax
        // is not.
        Log.Redact("idfa");
        using var log = new LogCapture();
        Log.Info(message);
        Log.Exception(new Exception(message));
        Assert.Equal(written, log.Lines[0].Text);
        // The type of the exception stands before the message, so only the end can be compared.
        Assert.EndsWith(written, log.Lines[1].Text);
        // The exception was never thrown and has no frames, so its message ends this text as well.
        Assert.EndsWith(written, log.Lines[1].Stack);
    }

    [Theory]
    [InlineData(2000, "")]
    [InlineData(2_000_000, "… (2000000 characters)")]
    public void OnlyTheBeginningOfALongMessageIsKept(int length, string mark)
    {
        using var log = new LogCapture();
        var message = "token=abc ".PadRight(length, '-');
        Log.Error(message);
        Log.Exception(new Exception(message));

        // "abc" and "***" are equally long, so blanking does not shift the cut: 2000 characters
        // pass without a mark, two million are cut to 2000 and the mark gives the full length.
        Assert.Equal("token=*** ".PadRight(2000, '-') + mark, log.Lines[0].Text);
        // The stack repeats the message, so it needs a limit too.
        Assert.All(log.Lines, line => Assert.InRange(line.Text.Length + (line.Stack?.Length ?? 0), 1, 30_000));
    }

    [Theory]
    [InlineData(typeof(IOException))]
    [InlineData(typeof(UnauthorizedAccessException))]
    public void AClosedTerminalCostsLinesAlone(Type failureType)
    {
        Log.AddSink(new BrokenSink());
        var terminal = Console.Error;
        Console.SetError(new ClosedTerminal(failureType));
        // Catches the failure instead of letting it pass, so that the terminal is put back before
        // anything is asserted.
        var failure = Record.Exception(() => Log.Error("Nobody reads this."));
        Console.SetError(terminal);
        Assert.Null(failure);
    }

    private sealed class ClosedTerminal(Type failureType) : StringWriter
    {
        /// <summary>
        /// Makes a new exception of the wanted type for each line, through its constructor without
        /// arguments.
        /// </summary>
        public override void WriteLine(string? text) => throw (Exception)Activator.CreateInstance(failureType)!;
    }

    private sealed class BrokenSink : ILogSink
    {
        public void Write(in LogLine line) => throw new IOException("full");
    }
}
