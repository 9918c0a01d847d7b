/// <summary>An asset was wanted at once from a bundle that would have to be downloaded first.</summary>
public sealed class BundleNotOpenException(string filename)
    : InvalidOperationException("Web AssetBundle不支持即时加载,缺少预加载资源:" + filename);
