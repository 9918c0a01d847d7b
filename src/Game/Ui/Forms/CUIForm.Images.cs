using Hushery.Engine;

namespace UGUI;

public partial class CUIForm
{
    /// <summary>An image that waits, transparent, for its picture.</summary>
    public sealed class CASyncLoadedImage(
        Image image, string templatePath, bool needCached, bool unloadBelongedAssetBundleAfterLoaded, bool isShowSpecMatrial)
    {
        public Image m_image = image;
        public string m_templatePath = templatePath;
        public bool m_needCached = needCached;
        public bool m_unloadBelongedAssetBundleAfterLoaded = unloadBelongedAssetBundleAfterLoaded;
        public bool m_isShowSpecMatrial = isShowSpecMatrial;
    }

    public readonly List<CASyncLoadedImage> m_asyncLoadedImages = [];

    /// <summary>Room for who loads the pictures: their templates by path, until the form ends.</summary>
    public readonly Dictionary<string, SceneObject> m_loadedSpriteDictionary = [];

    /// <summary>Whoever registers an image gives it its picture later; the form only keeps the entry.</summary>
    public void AddASyncLoadedImage(
        Image image, string prefabPath, bool needCached, bool unloadBelongedAssetBundleAfterLoaded, bool isShowSpecMatrial)
    {
        if (m_asyncLoadedImages.Find(entry => entry.m_image == image) is { } known)
        {
            known.m_templatePath = prefabPath;
            known.m_needCached = needCached;
            known.m_isShowSpecMatrial = isShowSpecMatrial;
            return;
        }

        m_asyncLoadedImages.Add(new(image, prefabPath, needCached, unloadBelongedAssetBundleAfterLoaded, isShowSpecMatrial));
        image.Color = image.Color with { A = 0 };
    }
}
