/*
 * Measures account switches in a running client that is stepped frame by frame. Start brings the
 * client up once, Ask opens the confirmation before each measured run, ToTheLibrary confirms it
 * and steps until loading is over, and Stop reports and judges the slowest frame. The counters run
 * on over all rounds, warmup included.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Framework;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Bench;

/// <summary>From the confirmation of a switch to the other account's library, with cached content. Fails when a frame takes over 200 ms.</summary>
[WarmupCount(1), IterationCount(10)]
public class AccountSwitch : IGoogleSignIn
{
    /// <summary>
    /// The time that each step is told has passed, not what it takes.
    /// </summary>
    private const float Frame = 1 / 60f;
    private static readonly TimeSpan LongestAllowed = TimeSpan.FromMilliseconds(200);

    private RunningClient client = null!;
    private TimeSpan longest;
    private int switches, frames;

    [GlobalSetup]
    public void Start()
    {
        MethodReplacement.Prepare(typeof(GameFrameworkImpl).Assembly);
        client = new RunningClient();
        client.SeesTheEnd();
        NativeStandIns.Google = this;
    }

    [GlobalCleanup]
    public void Stop()
    {
        client.Dispose();
        Console.WriteLine($"// {frames / switches} frames for a switch; the longest of all took {longest.TotalMilliseconds:0} ms");
        Assert.True(longest < LongestAllowed);
    }

    [IterationSetup]
    public void Ask()
    {
        client.Run(1);
        // Accounts alternate, Google first, so that each round really changes to the other one.
        if (switches++ % 2 == 0)
            TrelvanSDKManager.Instance.GoogleLogin();
        else
            TrelvanSDKManager.Instance.DeviceLogin();
        client.Sees("CANCEL");
    }

    [Benchmark]
    public void ToTheLibrary()
    {
        RunningClient.Shown<AlertForm>().Single().OnOkClick();
        // The loading form is not there at once, so its appearance has to be awaited first;
        // otherwise the second loop could end before the switch began.
        while (LaunchLoadingForm.Current == null)
            Step();
        while (LaunchLoadingForm.Current != null)
            Step();
    }

    void IGoogleSignIn.FetchToken(Action<string?> answer) => answer(client.Services.Publisher.TokenFor(Providers.Google, "Ann"));

    private void Step()
    {
        // Awaited before the clock starts, so that replies count towards the benchmark's time but
        // not towards the longest frame.
        client.AwaitReplies();
        var start = Stopwatch.GetTimestamp();
        Loop.Step(Frame);
        var took = Stopwatch.GetElapsedTime(start);
        (longest, frames) = (took > longest ? took : longest, frames + 1);
    }
}
