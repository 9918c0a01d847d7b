using Hushery.Engine;

namespace Hushery.Game.Tests.Core.Audio;

public class AudioManagerTests : CoreTest, ISoundDevice
{
    private readonly GivenAssets assets;
    private readonly List<Voice> voices = [];

    public AudioManagerTests()
    {
        assets = new GivenAssets();
        AbBookSystem.Create(7);
        Sound.Device = this;
    }

    private static AudioManager Audio => AudioManager.Instance;

    /// <summary>The clips that sound, in the order of their start; those at full volume in capitals.</summary>
    private string Heard => string.Concat(voices.Where(voice => voice.IsOn).Select(voice => voice.Volume == 1 ? voice.Clip.ToUpperInvariant() : voice.Clip));

    [Fact]
    public void MusicFadesOverIntoTheNext()
    {
        Audio.PlayBGM(Clip("a"));
        Wait(4);
        Assert.Equal("A", Heard);

        Audio.PlayBGM(Clip("b"));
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
        Assert.Equal(["b"], voices.Select(voice => voice.Clip));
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
        Assert.True(Audio.isBGMTransiting);
        Audio.StopBGMQuick();
        Audio.StopAsideQuick();
        Wait(4);
        Assert.Empty(voices);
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
        Assert.Equal("A", Heard);
        Wait(1.2f);
        Assert.Equal("AB", Heard);
        Assert.Equal(3, voices.Count);

        Audio.CleanClip();
        Wait(1.2f);
        Assert.Equal("", Heard);
        Assert.DoesNotContain(ObjectRegistry.All<SoundSource>(), source => source.Exists() && source.Clip != null);
    }

    ISoundVoice ISoundDevice.Play(SoundClip clip, float volume, bool loop)
    {
        voices.Add(new Voice { Clip = clip.Name, Volume = volume });
        return voices[^1];
    }

    void ISoundDevice.Release(object handle) { }

    private static void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 40; i++)
            Loop.Step(0.025f);
    }

    /// <summary>A long silence.</summary>
    private static SoundClip Clip(string name)
    {
        byte[] frame = [0xFF, 0xE3, 0x18, .. new byte[69]];
        var clip = SoundClip.Decode([.. Enumerable.Repeat(frame, 300).SelectMany(bytes => bytes)])!;
        clip.Name = name;
        return clip;
    }

    private sealed class Voice : ISoundVoice
    {
        public required string Clip { get; init; }
        public float Volume { get; set; }
        public bool Loop { get; set; }
        public bool IsOn { get; private set; } = true;
        public void Stop() => IsOn = false;
    }
}
