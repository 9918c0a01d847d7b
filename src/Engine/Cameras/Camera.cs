using System.Numerics;

namespace Hushery.Engine;

/// <summary>Shows the part of the world before it, on the screen or in a texture. Looks along its forward direction.</summary>
public sealed partial class Camera : Component
{
    public const string MainTag = "MainCamera";

    private bool orthographic = true;
    private float orthographicSize = 5, fieldOfView = 60, near = 0.3f, far = 1000, depth;
    private float? aspect;
    private int cullingMask = -1;
    private ClearKind clear = ClearKind.Color;
    private Color background = Color.Black;
    private Rect viewport = new(0, 0, 1, 1);
    private RenderTexture? target;
    private Matrix4x4? projection;

    /// <summary>The active camera tagged as the main one, or else the lowest that shows on the screen.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? lowest = null;
            foreach (var camera in Active)
            {
                if (!camera.Exists())
                    continue;
                if (camera.SceneObject.Tag == MainTag)
                    return camera;
                if (camera.target == null)
                    lowest ??= camera;
            }
            return lowest;
        }
    }

    [Setting]
    public bool Orthographic
    {
        get => orthographic;
        set => Drawing.Change(ref orthographic, value);
    }

    /// <summary>Half the height of what it shows, in units of the world.</summary>
    [Setting]
    public float OrthographicSize
    {
        get => orthographicSize;
        set => Drawing.Change(ref orthographicSize, value);
    }

    /// <summary>From top to bottom, in degrees.</summary>
    [Setting]
    public float FieldOfView
    {
        get => fieldOfView;
        set => Drawing.Change(ref fieldOfView, value);
    }

    [Setting]
    public float Near
    {
        get => near;
        set => Drawing.Change(ref near, value);
    }

    [Setting]
    public float Far
    {
        get => far;
        set => Drawing.Change(ref far, value);
    }

    /// <summary>Cameras draw from the lowest depth to the highest.</summary>
    [Setting]
    public float Depth
    {
        get => depth;
        set
        {
            if (Drawing.Change(ref depth, value))
                SortActive();
        }
    }

    /// <summary>One bit for each layer that it shows.</summary>
    [Setting]
    public int CullingMask
    {
        get => cullingMask;
        set => Drawing.Change(ref cullingMask, value);
    }

    [Setting]
    public ClearKind Clear
    {
        get => clear;
        set => Drawing.Change(ref clear, value);
    }

    [Setting]
    public Color Background
    {
        get => background;
        set => Drawing.Change(ref background, value);
    }

    /// <summary>The part of the screen or texture that it fills, in fractions from the lower left.</summary>
    [Setting]
    public Rect Viewport
    {
        get => viewport;
        set => Drawing.Change(ref viewport, value);
    }

    [Setting]
    public RenderTexture? Target
    {
        get => target;
        set => Drawing.Change(ref target, value);
    }

    /// <summary>Width by height of what it shows; follows the viewport until it is set.</summary>
    public float Aspect
    {
        get => aspect ?? PixelArea.Width / PixelArea.Height;
        set => Drawing.Change(ref aspect, value);
    }

    /// <summary>From the camera's space to the picture's; follows the other values until it is set.</summary>
    public Matrix4x4 Projection
    {
        get => projection ?? OwnProjection;
        set => Drawing.Change(ref projection, value);
    }

    /// <summary>The pixels that it fills, from the lower left.</summary>
    public Rect PixelArea => AreaOn(target);

    private Matrix4x4 OwnProjection
    {
        get
        {
            var height = HeightAt(1);
            return orthographic
                ? Matrix4x4.CreateOrthographicLeftHanded(height * Aspect, height, near, far)
                : Matrix4x4.CreatePerspectiveLeftHanded(height * near * Aspect, height * near, near, far);
        }
    }

    /// <summary>The height of what it shows at a distance, in units of the world.</summary>
    public float HeightAt(float distance) =>
        orthographic ? 2 * orthographicSize : 2 * distance * MathF.Tan(fieldOfView * MathF.PI / 360);

    protected override void OnEnable()
    {
        Active.Add(this);
        SortActive();
        Drawing.MarkChanged();
    }

    protected override void OnDisable()
    {
        Active.Remove(this);
        Drawing.MarkChanged();
    }

    private Rect AreaOn(RenderTexture? texture)
    {
        float width = texture?.Width ?? Screen.Width, height = texture?.Height ?? Screen.Height;
        return new Rect(viewport.X * width, viewport.Y * height, viewport.Width * width, viewport.Height * height);
    }
}
