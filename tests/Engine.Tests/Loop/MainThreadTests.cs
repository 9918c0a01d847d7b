/*
 * Posts work to the process-wide MainThread queue and checks which call of RunPosted runs it.
 */
namespace Hushery.Engine.Tests;

public sealed class MainThreadTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void WhatIsPostedWhileTheQueueRunsWaitsForTheNextFrame()
    {
        var ran = new List<string>();
        // The nested post must wait for the second RunPosted, and the exception must not keep
        // "second" from running.
        MainThread.Post(() =>
        {
            ran.Add("first");
            MainThread.Post(() => ran.Add("next frame"));
            throw new InvalidOperationException();
        });
        MainThread.Post(() => ran.Add("second"));
        MainThread.RunPosted();
        Assert.Equal(["first", "second"], ran);
        MainThread.RunPosted();
        Assert.Equal(["first", "second", "next frame"], ran);
    }
}
