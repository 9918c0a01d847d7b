using System.Numerics;
using Hushery.Engine;

/// <summary>Plays tones, music, a story's ambience and effects, and narration, all from one kept object.</summary>
[ScriptVisible]
public partial class AudioManager : Singleton<AudioManager>
{
    private readonly Dictionary<AudioTones, SoundSource> m_audioTonesDic = [];
    private SceneObject m_audioTonesSource = null!;
    private SoundSource mCatAudioSource = null!;

    /// <summary>Null before the player's data exist: tones and music count as on.</summary>
    private static UserData? Player => UserDataManager.HasInstance() ? UserDataManager.Instance.UserData : null;

    private static float TonesVolume => Player?.TonesIsOn ?? 1;
    private static bool IsMusicOff => Player is { BgMusicIsOn: 0 };

    protected override void Init()
    {
        base.Init();
        m_audioTonesSource = new SceneObject("AudioTonesSource");
        m_audioTonesSource.Keep();
        m_audioTonesSource.Transform.Position = Vector3.Zero;
        mCatAudioSource = AddSource(null, false, TonesVolume);
        foreach (var tone in Enum.GetValues<AudioTones>())
            LoadTone(tone);

        InitMusic();
        narrator = AddSource(null, false, 1);
    }

    protected override void UnInit()
    {
        base.UnInit();
        if (m_audioTonesSource.Exists())
            m_audioTonesSource.Destroy();
    }

    public void PlayTones(AudioTones tone) => (m_audioTonesDic.GetValueOrDefault(tone) ?? LoadTone(tone))?.Play();

    public void StopTones(AudioTones tone)
    {
        if (m_audioTonesDic.TryGetValue(tone, out var source))
            source.Stop();
    }

    public void PlayCatTones(SoundClip? clip)
    {
        mCatAudioSource.Clip = clip;
        mCatAudioSource.Play();
    }

    public void ChangeTonesVolume(float volume)
    {
        foreach (var source in m_audioTonesDic.Values)
            source.Volume = volume;
        mCatAudioSource.Volume = volume;
    }

    /// <summary>Sets the volumes of music, of ambience with effects, and of narration. -1 leaves one as it is.</summary>
    public void SetVolume(float music, float ambience, float narration)
    {
        if (music != -1 && Player is { BgMusicIsOn: not 0 })
            musicVolume = firstMusic.Volume = secondMusic.Volume = music;

        if (ambience != -1)
        {
            ambienceVolume = ambience;
            foreach (var source in ExtraDic.Values.Concat(SfxDic.Values))
                source.Volume = ambience;
        }

        if (narration != -1)
            narrationVolume = narrator.Volume = narration;
    }

    /// <summary>Takes the clips off music and narration, and ends ambience and effects.</summary>
    public void CleanClip()
    {
        firstMusic.Clip = secondMusic.Clip = narrator.Clip = null;
        StopExtraAndSfxQuick();
    }

    /// <summary>Null before the preload has brought the tones; the next play asks again.</summary>
    private SoundSource? LoadTone(AudioTones tone)
    {
        try
        {
            // The cat's source has every change of the tones' volume.
            return Enum.IsDefined(tone) && ResourceManager.Instance.GetAudioTones($"AudioTones/{tone}.mp3") is { } clip
                ? m_audioTonesDic[tone] = AddSource(clip, false, mCatAudioSource.Volume)
                : null;
        }
        catch (BundleNotOpenException)
        {
            return null;
        }
    }

    private SoundSource AddSource(SoundClip? clip, bool loop, float volume)
    {
        var source = m_audioTonesSource.AddComponent<SoundSource>();
        source.Clip = clip;
        source.Loop = loop;
        source.Volume = volume;
        return source;
    }

    // Can be ended like a fade, before the sound is ever heard. The volume is the one of the call.
    private static void PlayLater(SoundSource source, float volume)
    {
        Tweens.Kill(source);
        source.Volume = 0;
        source.TweenVolume(volume, 0).SetDelay(1).OnComplete(source.Play);
    }
}
