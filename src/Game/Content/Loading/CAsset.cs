using Hushery.Engine;

/// <summary>A loaded asset and who holds it. Texts are referrers by value, objects by identity.</summary>
[HotPatchable]
public class CAsset(string assetName, EngineObject? resObject)
{
    private readonly HashSet<object> mReferenceSet = [];

    public string assetName { get; } = assetName;
    public EngineObject? resObject { get; } = resObject;

    /// <summary>The bundle that holds it; null for a built-in asset.</summary>
    public CBundle? bundle { get; init; }

    public SceneObject? resTemplate => resObject as SceneObject;
    public SoundClip? resAudioClip => resObject as SoundClip;

    public int retainCount => mReferenceSet.Count;

    public void Retain(object referencer) => mReferenceSet.Add(referencer);

    public void Release(object referencer, bool recursively) => mReferenceSet.Remove(referencer);

    public SceneObject Instantiate() =>
        SceneObject.Copy(resTemplate ?? throw new InvalidOperationException($"The asset '{assetName}' holds no template."), null);
}
