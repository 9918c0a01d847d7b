/*
 * Steps particle systems by hand and checks how many particles live, how far they fly, when a
 * system ends, and that one which asks for too many is held at a limit with a single log line.
 */
namespace Hushery.Engine.Tests;

public sealed class ParticleTests : IDisposable
{
    public ParticleTests() => ProcessState.ClearAll();

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void ParticlesComeFlyAndDie()
    {
        var top = new SceneObject("top");
        var system = top.AddComponent<ParticleSystem>();
        var below = new SceneObject("below", top.Transform).AddComponent<ParticleSystem>();
        foreach (var each in new[] { system, below })
            (each.Burst, each.Rate, each.StartLifetime, each.StartSpeed, each.Spread) = (3, 10, 0.5f, 2, 0);
        system.Stop();
        system.Play(withBelow: false);
        Assert.Equal((3, 0), (system.Living.Count, below.Living.Count));
        Loop.Step(0.25f);
        // In 0.25 seconds a rate of 10 gives 2.5, so two whole particles join the three of the
        // burst.
        Assert.Equal(5, system.Living.Count);
        Assert.Equal(0.5f, system.Living[0].Position.Y, 4);
        system.Play();
        // Play begins anew, with the burst alone, and takes the system below along.
        Assert.Equal((3, 3), (system.Living.Count, below.Living.Count));
        system.Stop();
        Loop.Step(0.4f);
        // Stop ends only the emission: the particles live for 0.5 seconds, so the system still
        // plays after 0.4 and has ended after 0.6.
        Assert.True(system.IsPlaying);
        Loop.Step(0.2f);
        Assert.Equal((false, false), (system.IsPlaying, below.IsPlaying));
        system.Emits = false;
        system.Play();
        Loop.Step(0.4f);
        // Particles of a burst would still live after 0.4 seconds, so none was emitted.
        Assert.Empty(system.Living);
    }

    /// <summary>
    /// The burst of 6,000 exceeds the limit only together with that of a later round; the huge rate
    /// gives a number far beyond an int.
    /// </summary>
    [Theory]
    [InlineData(40_000_000, 0f)]
    [InlineData(6_000, 0f)]
    [InlineData(0, 1e30f)]
    public void ASystemHasAtMostTenThousandParticles(int burst, float rate)
    {
        using var log = new LogCapture();
        var system = new SceneObject("Snow").AddComponent<ParticleSystem>();
        (system.Burst, system.Rate, system.StartLifetime, system.Duration) = (burst, rate, 100, 0);
        system.Play();
        for (var frame = 0; frame < 3; frame++)
            Loop.Step(0.01f);
        Assert.Equal(10_000, system.Living.Count);
        Assert.Contains("Snow", Assert.Single(log.Texts()));
    }
}
