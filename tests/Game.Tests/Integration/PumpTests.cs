/*
 * Steps the main loop by hand and checks when handed-over work runs: queued actions, timer tasks,
 * native answers and a key press. The constructor sets up a fresh process with the global
 * behaviour and the SDK host, and each test then records into one shared list what ran, or reads
 * the outcome directly.
 */
using System.Security.Cryptography;
using System.Text;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.Game.Tests.Integration;

/// <summary>Work that is handed to the main thread.</summary>
public sealed class PumpTests : IDisposable
{
    private readonly List<string> done = [];
    private readonly GlobalBehaviour global;

    public PumpTests()
    {
        ProcessState.ClearAll();
        NativeStandIns.Register();
        Assert.Null(GlobalBehaviour.ShareInstance());
        global = new SceneObject("Root").AddComponent<GlobalBehaviour>();
        TrelvanSDKMain.Init(() => done.Add("host"));
        // The first Init calls back only in the next step. Once the host exists, a later Init
        // calls back at once, without a step.
        Assert.Empty(done);
        Loop.Step(0.001f);
        TrelvanSDKMain.Init(() => done.Add("host again"));
        Assert.Equal(["host", "host again"], done);
        // Tests compare the whole list, so the setup's entries must go.
        done.Clear();
    }

    public void Dispose() => ProcessState.ClearAll();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OneActionRunsAFrameAndAFailureStopsNoOther(bool onSdkHost)
    {
        Action<Action?> run = onSdkHost ? TrelvanSDKMain.Host!.RunInMainThread : global.RunInMainThread;
        run(() => throw new InvalidOperationException("This one fails"));
        run(() => done.Add("a"));
        // A null action is accepted and still uses up a frame.
        run(null);
        run(() => done.Add("b"));

        var counts = new int[4];
        for (var frame = 0; frame < counts.Length; frame++)
        {
            Loop.Step(0.001f);
            counts[frame] = done.Count;
        }
        // Frame by frame: the failure adds nothing, "a" makes 1, the null leaves 1, "b" makes 2.
        Assert.Equal([0, 1, 1, 2], counts);
    }

    [Fact]
    public void ADueTimerTaskOvertakesOneThatIsNot()
    {
        // The longer delay is added first, so order of adding and order of falling due differ. The
        // 60 steps must add up to more than its one second.
        global.AddTimerTask(() => done.Add("late"), 1);
        global.AddTimerTask(() => done.Add("soon"), 0.1f);
        for (var step = 0; step < 60; step++)
            Loop.Step(Time.FixedStep);
        Assert.Equal(["soon", "late"], done);
    }

    [Fact]
    public async Task NativeAnswersReachTheMainThreadInTheirOrder()
    {
        TrelvanNativeUtils.ShareInstance().FetchGooglePlayToken((succeed, token) => done.Add($"first {succeed} '{token}'"));
        TrelvanNativeUtils.ShareInstance().FetchGooglePlayTokenLegacy((_, _) => done.Add("second"));
        Assert.Empty(done);
        Loop.Step(0.001f);
        await NativeBridge.Answers;
        // Answers are delivered one a frame, so two need two steps.
        Loop.Step(0.001f);
        Loop.Step(0.001f);
        Assert.Equal(["first False ''", "second"], done);
    }

    [Fact]
    public void WhoeverCountsEventsKnowsTheDeviceByAHash()
    {
        // Two classes with nearly the same name: "Creator" gives the plain id, "Creater" with true
        // gives the lower-case SHA-256 of its UTF-8 bytes.
        var id = Encoding.UTF8.GetBytes(new DeviceIdCreatorHelper().GetDeviceId(false, false));
        Assert.Equal(Convert.ToHexStringLower(SHA256.HashData(id)), DeviceIdCreaterHelper.Instance.GetDeviceId(true));
    }

    [Fact]
    public void EscapeQuits()
    {
        PointerInput.KeyDown(Key.Escape);
        Loop.Step(0.001f);
        Assert.True(Loop.HasQuit);
    }
}
