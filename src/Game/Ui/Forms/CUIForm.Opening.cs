using Hushery.Engine;

namespace UGUI;

public partial class CUIForm
{
    /// <summary>Loads the template of a path and puts a form of it into the scene; null, with a log line, when there is none.</summary>
    public static CUIForm? LoadRes(string path)
    {
        var root = ABSystem.ui.RootOf(path);
        var loaded = root.LoadImme(AbTag.Null, enResType.eTemplate, path, true);
        if (loaded?.resTemplate != null)
        {
            var copy = loaded.Instantiate();
            if (copy.Get<CUIForm>() is { } form)
            {
                form.asset = loaded;
                return form;
            }

            copy.DestroyNow();
        }

        Log.Error("未找到UI Prefab:" + path);
        return null;
    }

    /// <summary>Opens a form that is new or comes from the pool.</summary>
    public void Open(string formPath, Camera? camera, int sequence, bool exist, int openOrder)
    {
        m_formPath = formPath;
        if (canvas.Exists())
        {
            canvas.Camera = camera;
            canvas.Mode = camera.Exists() ? CanvasMode.Camera : CanvasMode.Overlay;
            canvas.PlaneDistance = 500;
        }

        Open(sequence, exist, openOrder);
    }

    /// <summary>With <paramref name="exist"/> the form is open already and only gets a new place in the order.</summary>
    public void Open(int sequence, bool exist, int openOrder)
    {
        m_isNeedClose = m_isClosed = m_isInFadeIn = m_isInFadeOut = false;
        m_bUpdateUIComponents = m_bLateUpdateUIComponents = false;
        m_clickedEventDispatchedCounter = 0;
        m_sequence = sequence;
        SetDisplayOrder(openOrder);
        RestartFrameStamp();
        if (exist)
            return;

        Initialize();
        TellComponents(static (component, _) => component.OnOpen());
        if (graphicRaycaster.Exists())
            graphicRaycaster.Enabled = !m_disableInput;
        if (IsNeedFadeIn())
            StartFadeIn();
    }

    public void Initialize()
    {
        if (m_isInitialized)
            return;

        m_isInitialized = true;
        m_defaultPriority = m_priority;
        InitializeComponent(SceneObject);
    }

    /// <summary>Initialises all components below, those on inactive objects too.</summary>
    public void InitializeComponent(SceneObject root) => CUIComponent.InitializeComponents(root, this);

    /// <summary>Asks for the end, which comes with the manager's next pass.</summary>
    public void Close()
    {
        m_bUpdateUIComponents = m_bLateUpdateUIComponents = false;
        if (m_isAlwaysExit || IsClosed())
            return;

        m_isNeedClose = true;
        TellComponents(static (component, _) => component.OnClose());
        var listeners = Closing;
        Closing = new();
        listeners.Invoke();
    }

    /// <summary>True when the form is done and can be recycled; false while it fades out.</summary>
    public bool TurnToClosed(bool ignoreFadeOut)
    {
        m_isNeedClose = false;
        m_isClosed = true;
        try
        {
            EventRouter.Instance.BroadCastEvent(UIEventID.UI_FORM_CLOSED, m_formPath);
        }
        catch (Exception e)
        {
            Log.Exception(e, "Closing " + m_formPath);
        }

        if (ignoreFadeOut || !IsNeedFadeOut())
            return true;

        StartFadeOut();
        return false;
    }

    public void UnInitialize()
    {
        if (!m_isInitialized)
            return;

        m_isInitialized = false;
        UnInitializeComponent();
        m_uiComponents.Clear();
        m_customUpdateUIComponents.Clear();
        m_customLateUpdateUIComponents.Clear();
        m_initWidgetPositions.Clear();
        m_relatedScenes.Clear();
        m_relatedSceneCamera.Clear();
        m_asyncLoadedImages.Clear();
        m_loadedSpriteDictionary.Clear();
        m_formPath = null;
        m_formFadeInAnimationName = m_formFadeOutAnimationName = "";
        m_formFadeInAnimationScript = m_formFadeOutAnimationScript = null;
        canvas = null;
        canvasScaler = null;
        graphicRaycaster = null;
    }

    public void UnInitializeComponent() => TellComponents(static (component, _) => component.UnInitialize());

    public void UnInitializeComponent(SceneObject root)
    {
        var components = new List<CUIComponent>();
        root.GetAllBelow(components);
        foreach (var component in components)
            component.UnInitialize();
    }

    public void RePlayFadIn() => StartFadeIn();

    // Forms don't fade by themselves. These hooks are there to be replaced.
    private bool IsNeedFadeIn() => false;
    private bool IsNeedFadeOut() => false;
    private void StartFadeIn() { }
    private void StartFadeOut() { }
    private void UpdateFadeIn() { }
    private void UpdateFadeOut() { }
}
