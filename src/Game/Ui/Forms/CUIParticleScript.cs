using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>Keeps the particle effects below its object in line with the form: its order, its scale, its visibility.</summary>
[ScriptVisible]
public class CUIParticleScript : CUIComponent
{
    private const int c_renderers = 100;

    /// <summary>The effect named last. Nothing is loaded by it.</summary>
    [Setting] public string m_resPath = "";

    /// <summary>Takes the form's scale off again.</summary>
    [Setting] public bool m_isFixScaleToForm;

    /// <summary>Without effect.</summary>
    [Setting] public bool m_isFixScaleToParticleSystem;

    /// <summary>Effects run on, unseen, while the form is hidden; otherwise they begin anew with it.</summary>
    [Setting] public bool m_isEndlessPlay = true;

    private List<Renderer>? m_renderers;

    public override void Initialize(CUIForm? formScript)
    {
        if (m_isInitialized)
            return;

        InitializeRenderers();
        base.Initialize(formScript);
        FollowForm();
    }

    public override void UnInitialize()
    {
        if (!m_isInitialized)
            return;

        m_resPath = "";
        m_renderers = null;
        base.UnInitialize();
    }

    // Only now does the form stand before its camera, which gives it its scale.
    public override void OnOpen()
    {
        base.OnOpen();
        if (m_isFixScaleToForm)
            ResetScale();
    }

    public override void OnHide()
    {
        base.OnHide();
        Show(false);
    }

    public override void OnAppear()
    {
        base.OnAppear();
        Show(true);
    }

    public override void SetSortingOrder(int sortingOrder)
    {
        base.SetSortingOrder(sortingOrder);
        foreach (var renderer in m_renderers ?? [])
        {
            if (renderer.Exists())
                renderer.SortingOrder = sortingOrder;
        }
    }

    public void LoadRes() { }

    /// <summary>Takes the present effect away and brings what is left in line with the form.</summary>
    public void LoadRes(string resName)
    {
        if (!m_isInitialized)
            return;

        m_resPath = resName;
        ClearRes();
        InitializeRenderers();
        if (myForm.Exists())
            SetSortingOrder(myForm.GetSortingOrder());
        FollowForm();
    }

    public void ClearRes()
    {
        m_renderers = null;
        if (Transform.ChildCount == 0)
            return;

        var effect = Transform.GetChild(0);
        effect.SetParent(null, false);
        effect.SceneObject.Destroy();
    }

    public void InitializeRenderers()
    {
        m_renderers = new List<Renderer>(c_renderers);
        SceneObject.GetAllBelow(m_renderers);
    }

    public void ResetScale()
    {
        if (!myForm.Exists())
            return;

        var scale = 1 / myForm.Transform.LocalScale.X;
        Transform.LocalScale = new Vector3(scale, scale, 0);
    }

    private void FollowForm()
    {
        if (m_isFixScaleToForm)
            ResetScale();
        if (myForm is { } form && form.IsHided())
            OnHide();
    }

    private void Show(bool visible)
    {
        if (m_isEndlessPlay)
            CUIUtility.SetSceneObjectLayer(SceneObject, visible ? CUIUtility.c_uiLayer : CUIUtility.c_hideLayer);
        else
            SceneObject.SetActiveEx(visible);
    }
}
