/*
 * Calls the log facade with failing conditions and unusable arguments, and checks that it neither
 * throws nor writes to a sink registered for the test.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Trelvan.SDK.Foundation;

namespace Hushery.Game.Tests.DevTools;

public sealed class LogFacadeTests : IDisposable
{
    private readonly LogLines lines = new();

    public LogFacadeTests() => Log.AddSink(lines);

    public void Dispose() => Log.RemoveSink(lines);

    [Fact]
    public void NothingIsWrittenAndNoCallerIsStopped()
    {
        LOG.Assert(false);
        LOG.Assert(false, "");
        // The format asks for two arguments and gets one, which string.Format would answer with an
        // exception.
        LOG.Assert(false, "{0} and {1}", "one argument");
        LOG.Assert(false, "{0}", new Unprintable());
        LOG.Error("An error with {0}");
        LOG.ShowTrelvanException(null, TrelvanError.Error("1"));
        Assert.Equal("", lines.ToString());
    }

    private sealed class Unprintable
    {
        /// <summary>
        /// Throws as soon as someone formats the argument.
        /// </summary>
        public override string ToString() => throw new InvalidOperationException("No text");
    }
}
