using Hushery.Engine;

namespace Hushery.Desktop.Tests;

public class SoundVoiceTests
{
    [Fact]
    public void ADamagedSoundEndsAtOnce()
    {
        // Tells its length, but not how the sound is written.
        var clip = SoundClip.Decode("RIFF----WAVEfmt \x10\0\0\0\0\0\0\0\0\0\0\0\x08\0\0\0\0\0\0\0data\x08\0\0\012345678"u8.ToArray())!;
        Assert.Equal(1, clip.Length);
        var voice = new EffectVoice(clip) { Volume = 0.5f };
        voice.Start();
        Assert.False(voice.Update());
    }
}
