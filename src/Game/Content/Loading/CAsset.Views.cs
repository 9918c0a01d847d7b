using System.Numerics;
using Hushery.Engine;

// The object by its type: each view is null for an object of another.
public abstract partial class CAsset
{
    public SceneObject? resTemplate => resObject as SceneObject;
    public SoundClip? resAudioClip => resObject as SoundClip;
    public Shader? resShader => resObject as Shader;
    public Font? resFont => resObject as Font;
    public Material? resMaterial => resObject as Material;
    public TextAsset? resTextAsset => resObject as TextAsset;
    public Texture? resTexture2D => resObject as Texture;
    public Sprite? resSprite => resObject as Sprite;
    public DataObject? resDataObject => resObject as DataObject;

    private SceneObject Template => resTemplate ?? throw new InvalidOperationException($"The asset '{assetName}' holds no template.");

    /// <exception cref="InvalidCastException">The object is of another type.</exception>
    public T? Cast<T>() where T : EngineObject => (T?)resObject;

    /// <summary>A component of the template.</summary>
    public T? Get<T>() where T : class => resTemplate?.Get<T>();

    /// <inheritdoc cref="Get{T}"/>
    public Component? Get(Type type) => resTemplate?.Get(type);

    public SceneObject Instantiate() => SceneObject.Copy(Template, null);

    public SceneObject Instantiate(Vector3 position, Quaternion rotation) => SceneObject.Copy(Template, null, new Placement(position, rotation));
}
