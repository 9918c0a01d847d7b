using Hushery.Engine;

// Two sources take turns, so that one piece fades out while the next fades in.
public partial class AudioManager
{
    private SoundSource source_1 = null!, source_2 = null!;
    private SoundClip? mLastClip;
    private float m_fBGMVolume = 1;

    /// <summary>The first source is current.</summary>
    private bool pointToFist = true;

    /// <summary>From the start of a fade-out until the fade-in has ended.</summary>
    public bool isBGMTransiting { get; private set; }

    public void PlayBGM(SoundClip? clip)
    {
        mLastClip = clip;
        if (IsMusicOff)
            return;

        var (low, high) = pointToFist ? (source_1, source_2) : (source_2, source_1);
        EndFades();
        low.Volume = m_fBGMVolume;
        Fade(low, 0, 2).OnStarted(() => isBGMTransiting = true).OnComplete(low.Stop);

        high.Clip = clip;
        high.Volume = 0;
        Fade(high, m_fBGMVolume, 2).SetDelay(1).OnStarted(high.Play).OnComplete(() => isBGMTransiting = false);
        pointToFist = !pointToFist;
    }

    public void StopBGM()
    {
        EndFades();
        Fade(source_1, 0, 1).OnComplete(source_1.Stop);
        Fade(source_2, 0, 1).OnComplete(source_2.Stop);
    }

    /// <summary>Plays what was asked for last, at full volume.</summary>
    public void PlayBGMAgain()
    {
        EndFades();
        var current = pointToFist ? source_1 : source_2;
        current.Clip = mLastClip;
        Fade(current, 1, 1).OnComplete(current.Play);
    }

    public void StopBGMQuick()
    {
        EndFades();
        source_1.Stop();
        source_2.Stop();
    }

    private static Tween Fade(SoundSource source, float volume, float seconds) => source.TweenVolume(volume, seconds).SetEase(Ease.Linear);

    private void InitMusic()
    {
        source_1 = AddSource(null, true, 1);
        source_2 = AddSource(null, true, 1);
    }

    private void EndFades()
    {
        Tweens.Kill(source_1);
        Tweens.Kill(source_2);
        isBGMTransiting = false;
    }
}
