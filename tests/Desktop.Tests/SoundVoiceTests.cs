using Hushery.Engine;

namespace Hushery.Desktop.Tests;

public class SoundVoiceTests
{
    [Fact]
    public void ADamagedSoundEndsAtOnce()
    {
        // One frame's head, and nothing of the sound.
        var clip = SoundClip.Decode([0xFF, 0xFB, 0x14, 0])!;
        var voice = new EffectVoice(clip) { Volume = 0.5f };
        voice.Start();
        Assert.False(voice.Update());
    }
}
