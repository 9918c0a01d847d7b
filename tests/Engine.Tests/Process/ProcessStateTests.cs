/*
 * Registers three actions, the middle one failing, and clears twice: "baba" shows reverse order,
 * repetition and that a failure stops nothing.
 */
namespace Hushery.Engine.Tests;

public sealed class ProcessStateTests
{
    [Fact]
    public void ClearingRunsLastFirstAgainAndAgainWhateverFails()
    {
        var order = "";
        ProcessState.Register(() => order += "a");
        ProcessState.Register(() => throw new InvalidOperationException());
        ProcessState.Register(() => order += "b");
        ProcessState.ClearAll();
        ProcessState.ClearAll();
        Assert.Equal("baba", order);
    }
}
