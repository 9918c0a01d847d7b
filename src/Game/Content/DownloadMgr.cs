using Framework;
using Hushery.Engine;

/// <summary>Fetches files, each kept with its version.</summary>
[HotPatchable]
public class DownloadMgr : CMonoSingleton<DownloadMgr>
{
    /// <summary>Fetches the picture behind the loading form. Calls back with 0 and the picture, or another number.</summary>
    public void DownloadLoadImg(string version, Action<int, SpriteRefCount?, string> callback) => callback(1, null, version);
}
