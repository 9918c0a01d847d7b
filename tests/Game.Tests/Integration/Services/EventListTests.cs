/*
 * Feeds faulty lists of predefined events to their reader and messages to TrelvanLog, and judges
 * both by what reaches a log sink. The test framework makes a new instance for each case, and the
 * constructor clears the process state before it adds the sink.
 */
using Helper.EventCollection;
using Hushery.Engine;
using Trelvan.SDK.Utils.Common;

namespace Hushery.Game.Tests.Integration;

public sealed class EventListTests : IDisposable
{
    private readonly LogLines lines = new();

    public EventListTests()
    {
        ProcessState.ClearAll();
        Log.AddSink(lines);
    }

    public void Dispose() => ProcessState.ClearAll();

    /// <summary>
    /// An unknown or missing importance ends the reading: "Basic" with a capital leaves only a, and
    /// c is lost. An entry that is no object or has no name is merely skipped, so c still comes.
    /// </summary>
    [Theory]
    [InlineData("[{name:'a',importance:'basic'},{name:'b',importance:'Basic'},{name:'c',importance:'crucial'}]", "a Basic")]
    [InlineData("[{name:'a',importance:'important'},7,{name:'c',importance:'crucial'}]", "a Important,c Crucial")]
    [InlineData("[{importance:'basic'},{name:'c',importance:'crucial'}]", "c Crucial")]
    [InlineData("[{name:'a'},{name:'c',importance:'crucial'}]", "")]
    [InlineData("7", "")]
    [InlineData("[", "")]
    public void AFaultyListGivesWhatCanBeTrustedAndOneError(string events, string expected)
    {
        var read = new EventCollectionHelper().ReadPredefinedEvents($"{{EventCollection:{{events:{events}}}}}");
        Assert.Equal(expected, string.Join(',', read.Select(x => $"{x.Name} {x.EventImportance}")));
        Assert.Single(lines.Errors);
    }

    [Theory]
    [InlineData(TrelvanLog.LEVEL.DEBUG, "dwex")]
    [InlineData(TrelvanLog.LEVEL.WARNING, "wex")]
    [InlineData(TrelvanLog.LEVEL.ERROR, "ex")]
    [InlineData(TrelvanLog.LEVEL.NONE, "")]
    public void AHigherLevelLogsLess(TrelvanLog.LEVEL level, string written)
    {
        TrelvanLog.SetLevel(level);
        TrelvanLog.Debug("{d}");
        // With an argument the doubled braces come out as {w}; the texts without arguments must
        // keep their single braces.
        TrelvanLog.Warning("{{{0}}}", "w");
        TrelvanLog.Error("{e}");
        TrelvanLog.Exception(new InvalidOperationException("{x}"));
        Assert.Equal(written, string.Concat("dwex".Where(letter => lines.ToString().Contains($"{{{letter}}}"))));
    }
}
