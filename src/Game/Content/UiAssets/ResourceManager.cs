using Hushery.Engine;

/// <summary>Gives forms their pictures and sounds in one call.</summary>
public class ResourceManager : Singleton<ResourceManager>
{
    public static string AudioTonesPath = "Assets/Bundle/Music/";

    public SoundClip? GetAudioTones(string path) =>
        ABSystem.ui.bundle(false).LoadImme(AbTag.Global, enResType.eAudio, AudioTonesPath + path, true)?.resAudioClip;
}
