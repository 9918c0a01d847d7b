using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>The band of sorting orders that a form takes.</summary>
public enum enFormPriority
{
    Priority0,
    Priority1,
    Priority2,
    Priority3,
    Priority4,
    Priority5,
    Priority6,
    Priority7,
    Priority8,
    Priority9,
    Loading,
}

/// <summary>Why a form is hidden. It shows again when no reason is left.</summary>
[Flags]
public enum enFormHideFlag
{
    HideByCustom = 1,
    HideByOtherForm = 2,
}

public enum enFormFadeAnimationType
{
    None,
    Animation,
    Animator,
}

/// <summary>
/// One screen: the component on the root of its template, beside the canvas. <see cref="CUIManager"/> opens, sorts
/// and closes it; the form passes all of this on to its components.
/// </summary>
[HotPatchable]
public partial class CUIForm : Component, IComparable<CUIForm>
{
    public const int c_openOrderMask = 10;
    public const int c_priorityOrderMask = 1000;
    public const int c_overlayOrderMask = 10000;
    public const int c_renderModeRevertCounter = 30;

    [Setting] public Vector2 m_referenceResolution = CUIManager.s_resolution;
    [Setting] public bool m_isSingleton = true;
    [Setting] public bool m_isModal = true;
    [Setting] public enFormPriority m_priority = enFormPriority.Priority3;

    /// <summary>Opening a form of a group above 0 closes the others of that group.</summary>
    [Setting] public int m_group;
    [Setting] public bool m_disableInput;
    [Setting] public bool m_hideUnderForms;
    [Setting] public bool m_alwaysKeepVisible;
    [Setting] public bool m_enableMultiClickedEvent = true;
    [Setting] public bool m_isExceptionOfRaycastSorting;
    [Setting] public enFormFadeAnimationType m_formFadeInAnimationType;
    [Setting] public string m_formFadeInAnimationName = "";
    [Setting] public CUIComponent? m_formFadeInAnimationScript;
    [Setting] public enFormFadeAnimationType m_formFadeOutAnimationType;
    [Setting] public string m_formFadeOutAnimationName = "";
    [Setting] public CUIComponent? m_formFadeOutAnimationScript;

    /// <summary>Requests to close it are ignored.</summary>
    [Setting] public bool m_isAlwaysExit;
    [Setting] public SceneObject? m_root;
    [Setting] public EnumUIStyle uistyle = EnumUIStyle.CommonUI;
    [Setting] public bool isLua;

    public string? m_formPath;
    public enFormPriority m_defaultPriority;
    public bool m_useFormPool;
    public bool m_isNeedClose;
    public bool m_isClosed;
    public bool m_isInFadeIn;
    public bool m_isInFadeOut;
    public int m_openOrder;
    public int m_sortingOrder;
    public int m_sequence;
    public bool m_isHided;
    public int m_hideFlags;
    public int m_clickedEventDispatchedCounter;

    /// <summary>The per-frame or the late pass met a component that is gone. For scripts: the form doesn't look at them.</summary>
    public bool m_bUpdateUIComponents, m_bLateUpdateUIComponents;

    // The lists are there before the form wakes: its components may wake first.
    private readonly List<CUIComponent> m_uiComponents = [];
    private readonly List<CUIComponent> m_customUpdateUIComponents = [];
    private readonly List<CUIComponent> m_customLateUpdateUIComponents = [];
    private bool m_isInitialized;
    private bool m_isCanChangeCameraTypeInBattle = true;
    private CAsset? _asset;

    /// <summary>Raised when this opening ends, whoever closes the form.</summary>
    public Event Closing { get; private set; } = new();

    public Canvas? canvas { get; private set; }
    public CanvasScaler? canvasScaler { get; private set; }
    public Raycaster? graphicRaycaster { get; private set; }
    public SGameGraphicRaycaster? sgameGraphicRaycaster => graphicRaycaster as SGameGraphicRaycaster;

    /// <summary>The template asset, held as long as the form lives.</summary>
    public CAsset? asset
    {
        get => _asset;
        set
        {
            _asset?.Release(this, true);
            _asset = value;
            _asset?.Retain(this);
        }
    }

    public int GetSequence() => m_sequence;
    public int GetSortingOrder() => m_sortingOrder;
    public bool IsNeedClose() => m_isNeedClose;

    /// <summary>Closed, or asked to close.</summary>
    public bool IsClosed() => m_isClosed || m_isNeedClose;
    public bool IsHided() => m_isHided;
    public bool IsInFadeIn() => m_isInFadeIn;
    public bool IsInFadeOut() => m_isInFadeOut;
    public bool IsCanvasEnabled() => canvas is { Enabled: true };
    public bool GetCanChangeCameraTypeInBattle() => m_isCanChangeCameraTypeInBattle;
    public void SetCanChangeCameraTypeInBattle(bool value) => m_isCanChangeCameraTypeInBattle = value;

    public int CompareTo(CUIForm? other) => other == null ? 1 : m_sortingOrder.CompareTo(other.m_sortingOrder);

    public void AddUIComponent(CUIComponent component)
    {
        if (m_uiComponents.Contains(component))
            return;

        m_uiComponents.Add(component);
        if (component.HasCustomUpdateFlag((int)enCustomUpdateFlag.eUpdate))
            m_customUpdateUIComponents.Add(component);
        if (component.HasCustomUpdateFlag((int)enCustomUpdateFlag.eLateUpdate))
            m_customLateUpdateUIComponents.Add(component);
    }

    public void RemoveUIComponent(CUIComponent component)
    {
        m_uiComponents.Remove(component);
        m_customUpdateUIComponents.Remove(component);
        m_customLateUpdateUIComponents.Remove(component);
    }

    protected override void OnWake()
    {
        canvas = SceneObject.Get<Canvas>();
        canvasScaler = SceneObject.Get<CanvasScaler>();
        graphicRaycaster = SceneObject.Get<Raycaster>();
    }

    protected override void OnDestroy()
    {
        UnInitialize();
        asset = null;
    }

    /// <summary>Tells every component in the order registered, then those that came meanwhile. One that fails doesn't keep it from the others.</summary>
    private void TellComponents(Action<CUIComponent, CUIForm> what)
    {
        var told = new HashSet<CUIComponent>();
        while (m_uiComponents.FindAll(told.Add) is { Count: > 0 } untold)
        {
            foreach (var component in untold)
            {
                // Another may have taken it out.
                if (component.myForm == this)
                    Tell(component, what);
            }
        }
    }

    private void Tell(CUIComponent component, Action<CUIComponent, CUIForm> what)
    {
        if (!component.Exists())
            return;

        try
        {
            what(component, this);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{m_formPath}: {component.GetType().Name}");
        }
    }
}
