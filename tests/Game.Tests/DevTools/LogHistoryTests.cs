/*
 * Checks a log buffer of fixed capacity that drops its oldest lines, filters by level and shows
 * new lines when they are taken.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.DevTools;

public class LogHistoryTests
{
    [Fact]
    public void ItKeepsTheLastLinesAndCountsOnlyThose()
    {
        var history = new LogHistory();
        history.Show(LogLevel.Info, false);
        Write(LogLevel.Exception, 3);
        Write(LogLevel.Info, 10);
        Write(LogLevel.Error, 2);
        Assert.Empty(history.Shown);
        Assert.True(history.TakeNew(out var pushedOut));
        // Of 15 lines the 10 infos are hidden. Exceptions count as errors, so 3 + 2 = 5.
        Assert.Equal((0, 5, 5), (pushedOut, history.Shown.Count, history.ErrorCount));
        Assert.False(history.TakeNew(out _));

        Write(LogLevel.Warning, LogHistory.Capacity - 6);
        history.TakeNew(out pushedOut);
        // The total is now 9 over capacity: 3 exceptions and infos 0 to 5 go. Hidden lines are not
        // reported as pushed out, hence 3, and info 6 becomes the oldest.
        Assert.Equal((3, 2, 4), (pushedOut, history.ErrorCount, history.CountOf(LogLevel.Info)));
        history.Show(LogLevel.Info, true);
        Assert.Equal((LogHistory.Capacity, "6"), (history.Shown.Count, history.Shown[0].Text));

        // More than it holds, from several threads, while nobody takes them.
        Parallel.For(0, 4, _ => Write(LogLevel.Assertion, LogHistory.Capacity));
        history.TakeNew(out pushedOut);
        // Just lines that had been shown count as pushed out, so it is one capacity and not four.
        Assert.Equal((LogHistory.Capacity, LogHistory.Capacity), (pushedOut, history.ErrorCount));

        void Write(LogLevel level, int count)
        {
            for (var i = 0; i < count; i++)
                history.Write(new LogLine(level, $"{i}", null, Kept: false));
        }
    }
}
