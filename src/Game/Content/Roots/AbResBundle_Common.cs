/// <summary>The root of the interface, the sounds, the materials and the script package.</summary>
public class AbResBundle_Common(string rootPath) : LaunchRoot(rootPath)
{
    private const string Shaders = "assets/bundle/shaders.ab";

    private protected override string BundleFolder => AbUtility.abUrlCommon;

    private protected override string Version => UserDataManager.Instance.ResVersion;

    /// <summary>Opens the shaders' bundle and holds it for good.</summary>
    public void Init() => CBundle.Get(this, resConfig?.GetConfigItemByAbName(Shaders), false, false)?.Retain(this);

    private protected override void OnIndexRead() => Init();
}
