/*
 * Tests music, asides and ambience of AudioManager without real sound. A FakeSoundDevice records
 * the voices it is given, Wait moves the game loop forward in small steps, and Heard sums up which
 * clips sound and whether they are at full volume. The clips are made by Clip, whose name argument
 * is the letter that Heard shows.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Core.Audio;

public class AudioManagerTests : CoreTest
{
    private readonly GivenAssets assets;
    private readonly FakeSoundDevice device;

    public AudioManagerTests()
    {
        assets = new GivenAssets();
        AbBookSystem.Create(7);
        device = new FakeSoundDevice();
    }

    private static AudioManager Audio => AudioManager.Instance;

    /// <summary>The clips that sound, in the order of their start; those at full volume in capitals.</summary>
    private string Heard => string.Concat(device.Sounding.Select(voice => voice.Volume == 1 ? voice.Clip.ToUpperInvariant() : voice.Clip));

    [Fact]
    public void MusicFadesOverIntoTheNext()
    {
        Audio.PlayBGM(Clip("a"));
        Wait(4);
        Assert.Equal("A", Heard);

        Audio.PlayBGM(Clip("b"));
        // The waits add up, so the samples lie at 0.9, 1.2, 1.8, 2.2, 2.8 and 3.2 seconds after
        // the change: a fades, both overlap, then b rises alone to full volume.
        string[] heard = [.. new[] { 0.9f, 0.3f, 0.6f, 0.4f, 0.6f, 0.4f }.Select(seconds =>
        {
            Wait(seconds);
            return Heard;
        })];
        Assert.Equal(["a", "ab", "ab", "b", "b", "B"], heard);
    }

    [Fact]
    public void MusicThatIsReplacedAtOnceIsNeverHeard()
    {
        Audio.PlayBGM(Clip("a"));
        Wait(0.5f);
        Audio.PlayBGM(Clip("b"));
        Wait(4);
        // Voices keeps stopped ones too, so this shows that a was not even started.
        Assert.Equal(["b"], device.Voices.Select(voice => voice.Clip));
    }

    [Fact]
    public void MusicAskedForWhileItIsOffPlaysOnceItIsOn()
    {
        UserDataManager.Instance.UserData.BgMusicIsOn = 0;
        Audio.PlayBGM(Clip("a"));
        Wait(4);
        Assert.Equal("", Heard);

        UserDataManager.Instance.UserData.BgMusicIsOn = 1;
        Audio.PlayBGMAgain();
        Wait(2);
        Assert.Equal("A", Heard);
    }

    [Fact]
    public void WhatIsStoppedBeforeItsStartIsNeverHeard()
    {
        Audio.PlayBGM(Clip("a"));
        Audio.PlayAside(Clip("b"));
        Wait(0.5f);
        // The start is still pending here, which makes sure that the stops below have something to
        // cancel.
        Assert.True(Audio.isBGMTransiting);
        Audio.StopBGMQuick();
        Audio.StopAsideQuick();
        Wait(4);
        Assert.Empty(device.Voices);
        Assert.False(Audio.isBGMTransiting);
    }

    [Fact]
    public void AmbienceFollowsItsListAndEndsWithTheClips()
    {
        foreach (var name in new[] { "a", "b", "c" })
            assets[$"story/{name}.mp3"] = Clip(name);
        Audio.PlayExtra("a,c", "story/");
        Wait(1.2f);
        Assert.Equal("AC", Heard);
        Audio.PlayExtra("a,b,missing", "story/");
        // No time has passed since the call, so c stops at once while a plays on.
        Assert.Equal("A", Heard);
        Wait(1.2f);
        Assert.Equal("AB", Heard);
        // The three voices are a, c and b: a wasn't started again, and the missing clip got no
        // voice.
        Assert.Equal(3, device.Voices.Count);

        Audio.CleanClip();
        Wait(1.2f);
        Assert.Equal("", Heard);
        Assert.DoesNotContain(ObjectRegistry.All<SoundSource>(), source => source.Exists() && source.Clip != null);
    }

    private static void Wait(float seconds)
    {
        // Steps of 0.025 seconds make 40 a second, so fades advance gradually as in a running
        // game.
        for (var i = 0; i < seconds * 40; i++)
            Loop.Step(0.025f);
    }

    /// <summary>A long silence.</summary>
    private static SoundClip Clip(string name)
    {
        // A frame is 3 + 69 = 72 bytes, repeated 300 times.
        byte[] frame = [0xFF, 0xE3, 0x18, .. new byte[69]];
        var clip = SoundClip.Decode([.. Enumerable.Repeat(frame, 300).SelectMany(bytes => bytes)])!;
        clip.Name = name;
        return clip;
    }
}
