namespace Hushery.Engine.Tests;

public sealed class ProcessStateTests
{
    [Fact]
    public void ClearingRunsLastFirstAgainAndAgainWhateverFails()
    {
        var order = "";
        // Registrations stay for the whole run: only this test may see the failure.
        var testing = true;
        ProcessState.Register(() => order += "a");
        ProcessState.Register(() => { if (testing) throw new InvalidOperationException(); });
        ProcessState.Register(() => order += "b");
        ProcessState.ClearAll();
        ProcessState.ClearAll();
        testing = false;
        Assert.Equal("baba", order);
    }
}
