/*
 * Plays a story's ambience and effects, each id on a source of its own kept in ExtraDic or SfxDic,
 * and narration on one source that is reused. PlayExtra and PlaySfx both go through Play, which
 * loads the clip from the open book and has PlayLater start it after a second. Init must have made
 * the narrator and the object that carries the sources before anything is played.
 */
using Hushery.Engine;

// Ambience is looped until its id leaves the list, effects are played once; both come from the open book.
public partial class AudioManager
{
    /// <summary>
    /// An effect's entry stays after its sound has ended, until the id is played again or the
    /// effects are cleared.
    /// </summary>
    private readonly Dictionary<string, SoundSource> ExtraDic = [], SfxDic = [];
    private SoundSource narrator = null!;
    private float ambienceVolume = 1, narrationVolume = 1;

    /// <summary>Makes the ids of a comma-separated list the ambience that plays. What stays isn't started anew.</summary>
    public void PlayExtra(string extraIds, string path)
    {
        Log.Warning("Extra列表" + extraIds);
        var ids = Split(extraIds);
        // Loops over a copy of the keys, as Remove changes the dictionary. With a and b playing,
        // the list "b,c" ends a, keeps b and starts c.
        foreach (var id in ExtraDic.Keys.ToArray())
        {
            if (ids.Contains(id))
            {
                Log.Warning("保留Extra" + id);
                continue;
            }

            Log.Warning("1.移除Extra" + id);
            Remove(ExtraDic, id);
            Log.Warning("2.移除Extra" + id);
        }

        foreach (var id in ids)
        {
            if (ExtraDic.ContainsKey(id))
                continue;

            Log.Warning("播放Extra" + id);
            Play(ExtraDic, id, path, true);
        }
    }

    /// <summary>Plays each id of a comma-separated list once. An id that still plays begins anew.</summary>
    public void PlaySfx(string sfxIds, string path)
    {
        Log.Warning("Sfx列表" + sfxIds);
        foreach (var id in Split(sfxIds))
            Play(SfxDic, id, path, false);
    }

    public void PlayAside(SoundClip? clip)
    {
        narrator.Clip = clip;
        PlayLater(narrator, narrationVolume);
    }

    public void StopExtraQuick() => Clear(ExtraDic);

    public void StopSfxQuick() => Clear(SfxDic);

    public void StopExtraAndSfxQuick()
    {
        StopExtraQuick();
        StopSfxQuick();
    }

    public void StopAsideQuick()
    {
        // Ends a start that is still waiting out its second; otherwise the narration would begin
        // after the stop.
        Tweens.Kill(narrator);
        narrator.Stop();
    }

    private static string[] Split(string ids) => ids.Split(',', StringSplitOptions.RemoveEmptyEntries);

    private static void Clear(Dictionary<string, SoundSource> sources)
    {
        foreach (var id in sources.Keys.ToArray())
            Remove(sources, id);
    }

    private static void Remove(Dictionary<string, SoundSource> sources, string id)
    {
        if (!sources.Remove(id, out var source) || !source.Exists())
            return;

        source.Stop();
        source.Destroy();
    }

    private void Play(Dictionary<string, SoundSource> sources, string id, string path, bool loop)
    {
        var asset = AbBookSystem.Instance?.LoadImme(AbTag.DialogDisplay, enResType.eAudio, path + id + ".mp3", true);
        if (asset?.resAudioClip is not { } clip)
            return;

        // Done only once the new clip is there, so an id whose clip can't be loaded leaves its old
        // source playing.
        Remove(sources, id);
        var source = sources[id] = AddSource(clip, loop, 0);
        PlayLater(source, ambienceVolume);
    }
}
