using System.Numerics;
using Framework;
using Hushery.Engine;

namespace UGUI;

/// <summary>
/// Opens screens ("forms") by the path of their template, and orders, hides, pools and closes them. At most one open
/// form has a path.
/// </summary>
[HotPatchable]
public partial class CUIManager : CSingleton<CUIManager>
{
    public delegate void OnFormSorted(List<CUIForm> inForms);

    public const int c_formCameraDepth = 10;

    /// <summary>The screen that forms are designed for.</summary>
    public static Vector2 s_resolution = new(750, 1334);
    public static float c_renderFPS = 60;
    public static int s_formCameraDepth = c_formCameraDepth;
    public static int s_orthographicSize = 5;
    public static string s_uiCameraName = "UICamera";
    public static int s_uiSystemRenderFrameCounter;

    /// <summary>Forms that are open, closing, or closed and not yet taken away; the topmost last.</summary>
    private readonly List<CUIForm> m_forms = [];

    /// <summary>Closed forms that wait for their next opening.</summary>
    private readonly List<CUIForm> m_pooledForms = [];

    /// <summary>Numbers of the listed forms in the order given out: a form's place here is its open order.</summary>
    private readonly List<int> m_existFormSequences = [];
    private readonly List<CUIForm> passing = [];
    private int m_formSequence;
    private bool m_needSortForms;
    private bool m_needUpdateRaycasterAndHide;

    /// <summary>Called with all forms after each new ordering or showing.</summary>
    public OnFormSorted? onFormSorted;

    public Camera uiCamera { get; private set; } = null!;

    /// <summary>The middle of the screen in pixels: all of it, unless it is wider than twice its height.</summary>
    public Rect m_centerScreenRect { get; private set; } = new(0, 0, 1, 1);

    private SceneObject m_uiRoot = null!;
    private EventSystem m_uiInputEventSystem = null!;

    protected override void Init()
    {
        s_uiSystemRenderFrameCounter = 0;
        CreateUIRoot();
        CreateEventSystem();
        CreateCamera();
        SetCenterScreenRect();
    }

    // Scripts can replace only what the class declares itself.
    protected override void UnInit() => base.UnInit();

    public EventSystem GetEventSystem() => m_uiInputEventSystem;

    public void DisableInput() => SetInput(false);

    public void EnableInput() => SetInput(true);

    /// <summary>Without effect: the raycasters keep no graphics of the past.</summary>
    public void ClearEventGraphicsData() { }

    /// <summary>The object's place on the screen in pixels, from the upper left.</summary>
    public Rect GetRect(SceneObject go)
    {
        if (go.Transform is not RectTransform rect)
            return default;

        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var lowerLeft = CUIUtility.WorldToScreenPoint(uiCamera, corners[0]);
        var upperLeft = CUIUtility.WorldToScreenPoint(uiCamera, corners[1]);
        var upperRight = CUIUtility.WorldToScreenPoint(uiCamera, corners[2]);
        float width = Math.Abs(upperRight.X - lowerLeft.X), height = Math.Abs(upperRight.Y - lowerLeft.Y);
        float x = upperLeft.X, y = Screen.Height - upperLeft.Y;
        if (rect.LocalScale.X < 0)
            x -= width;
        if (rect.LocalScale.Y < 0)
            y -= height;
        return new Rect(x, y, width, height);
    }

    public void OnScreenResolutionChanged()
    {
        foreach (var form in m_forms)
            form.OnScreenResolutionChanged();
        foreach (var form in m_pooledForms)
            form.OnScreenResolutionChanged();
        SetCenterScreenRect();
    }

    private void CreateUIRoot()
    {
        m_uiRoot = new SceneObject("UIRoot");
        m_uiRoot.Transform.LocalPosition = new Vector3(1000);
        m_uiRoot.Keep();
    }

    private void CreateEventSystem()
    {
        m_uiInputEventSystem = EventSystem.Current is { } own and not ModalInput ? own : new SceneObject("EventSystem").AddComponent<EventSystem>();
        m_uiInputEventSystem.Transform.SetParent(m_uiRoot.Transform, false);
    }

    private void CreateCamera()
    {
        uiCamera = new SceneObject(s_uiCameraName, m_uiRoot.Transform).AddComponent<Camera>();
        uiCamera.Orthographic = true;
        uiCamera.OrthographicSize = s_orthographicSize;
        uiCamera.Clear = ClearKind.Depth;
        uiCamera.CullingMask = 1 << Layers.Ui;
        uiCamera.Depth = s_formCameraDepth;
        uiCamera.Near = 0.1f;
        uiCamera.Far = 1000;
    }

    private void SetCenterScreenRect()
    {
        float width = Screen.Width, height = Screen.Height;
        if (width > 2 * height)
        {
            m_centerScreenRect = new Rect((1 - 2 * height / width) * 0.5f * width, 0, 2 * height, height);
            return;
        }

        uiCamera.Viewport = new Rect(0, 0, 1, 1);
        m_centerScreenRect = new Rect(0, 0, width, height);
    }

    private void SetInput(bool enabled)
    {
        if (m_uiInputEventSystem.Exists())
            m_uiInputEventSystem.SceneObject.ActiveSelf = enabled;
    }
}
