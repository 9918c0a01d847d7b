using System.Collections;
using Hushery.Engine;

public partial class LaunchLoadingForm
{
    private const string LoadImageVersion = nameof(LoadImageVersion);
    private const float SecondsToFade = 0.3f;

    // With its version kept, a damaged picture would count as current and never be fetched again.
    internal static void ForgetPicture()
    {
        KeyValueStore.Delete(LoadImageVersion);
        Files.Delete(DownloadMgr.LoadImgPath);
        FileVersion.Forget(DownloadMgr.LoadImgPath);
    }

    /// <summary>Shows the downloaded picture, if there is one, in place of the template's.</summary>
    private void SetLoadingBG()
    {
        if (KeyValueStore.GetText(LoadImageVersion).Length == 0)
            return;

        try
        {
            LoadingBG.Sprite = LuaHelper.LoadSprite(DownloadMgr.LoadImgPath) ?? throw new FileNotFoundException("The picture is missing or empty.");
        }
        catch (Exception e)
        {
            Log.Error("The loading form keeps its own background: " + e.Message);
            ForgetPicture();
        }
    }

    /// <summary>Fetches the picture of the current resources, unless it is there.</summary>
    private void FetchPicture()
    {
        var version = KeyValueStore.GetText(LoadImageVersion);
        if (version.Length == 0 || version != UserDataManager.Instance.ResVersion)
            DownloadMgr.Instance.DownloadLoadImg(UserDataManager.Instance.ResVersion, DownloadNewCallBack);
    }

    /// <summary>Shows the cover of a book that was read before, if its bundle is still on this device.</summary>
    private IEnumerator ShowCachedCover()
    {
        if (UserDataManager.Instance.GetLoadedCoverImage() is not { Count: > 0 } covers)
            yield break;

        var (address, crc) = covers.ElementAt(Rng.Next(0, covers.Count));
        if (AbUtility.loadType is enLoadType.eFile or enLoadType.eWebClient)
        {
            if (Files.Exists(AbUtility.FileOf(address)))
                ShowCover(Bundle.Open(AbUtility.FileOf(address)), address);
        }
        else if (AbUtility.loadType == enLoadType.eWebEngine && BundleCache.Has(address, crc))
        {
            var request = BundleRequest.Send(address, crc, ABLoader_WebEngine.TIME_OUT);
            try
            {
                yield return request;
                ShowCover(request.Bundle, address);
            }
            finally
            {
                request.Abort();
            }
        }
    }

    private void ShowCover(Bundle? bundle, string address)
    {
        if (bundle?.AssetPaths.Select(bundle.LoadFirstSprite).FirstOrDefault(sprite => sprite != null) is { } cover)
            LoadingBG.Sprite = cover;
        else
            Log.Error($"加载loading失败:'{address}' gives no picture.");
        bundle?.Unload(false);
    }

    private void DownloadNewCallBack(int i, SpriteRefCount? picture, string version)
    {
        // The file is read again below; nobody uses the picture that came with the call.
        picture?.Release();
        if (i != 0)
            return;

        KeyValueStore.SetText(LoadImageVersion, version);
        if (this.Exists())
            FadeToNewPicture();
    }

    private void FadeToNewPicture()
    {
        var former = SceneObject.Copy(LoadingBG.SceneObject, LoadingBG.Transform.Parent);
        former.Transform.SiblingIndex = LoadingBG.Transform.SiblingIndex + 1;
        SetLoadingBG();
        former.Get<Image>()!.TweenAlpha(0, SecondsToFade).OnComplete(former.Destroy);
    }
}
