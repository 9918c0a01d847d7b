using Hushery.Engine;

// Two sources take turns, so that one piece fades out while the next fades in.
public partial class AudioManager
{
    private SoundSource firstMusic = null!, secondMusic = null!;
    private SoundClip? lastMusic;
    private float musicVolume = 1;

    /// <summary>The first source is current.</summary>
    private bool isFirstCurrent = true;

    /// <summary>From the start of a fade-out until the fade-in has ended.</summary>
    public bool isBGMTransiting { get; private set; }

    public void PlayBGM(SoundClip? clip)
    {
        lastMusic = clip;
        if (IsMusicOff)
            return;

        var (low, high) = isFirstCurrent ? (firstMusic, secondMusic) : (secondMusic, firstMusic);
        EndFades();
        low.Volume = musicVolume;
        Fade(low, 0, 2).OnStarted(() => isBGMTransiting = true).OnComplete(low.Stop);

        high.Clip = clip;
        high.Volume = 0;
        Fade(high, musicVolume, 2).SetDelay(1).OnStarted(high.Play).OnComplete(() => isBGMTransiting = false);
        isFirstCurrent = !isFirstCurrent;
    }

    public void StopBGM()
    {
        EndFades();
        Fade(firstMusic, 0, 1).OnComplete(firstMusic.Stop);
        Fade(secondMusic, 0, 1).OnComplete(secondMusic.Stop);
    }

    /// <summary>Plays what was asked for last, at full volume.</summary>
    public void PlayBGMAgain()
    {
        EndFades();
        var current = isFirstCurrent ? firstMusic : secondMusic;
        current.Clip = lastMusic;
        Fade(current, 1, 1).OnComplete(current.Play);
    }

    public void StopBGMQuick()
    {
        EndFades();
        firstMusic.Stop();
        secondMusic.Stop();
    }

    private static Tween Fade(SoundSource source, float volume, float seconds) => source.TweenVolume(volume, seconds).SetEase(Ease.Linear);

    private void InitMusic()
    {
        firstMusic = AddSource(null, true, 1);
        secondMusic = AddSource(null, true, 1);
    }

    private void EndFades()
    {
        Tweens.Kill(firstMusic);
        Tweens.Kill(secondMusic);
        isBGMTransiting = false;
    }
}
