using Hushery.Engine;
using UGUI;

namespace Framework;

/// <summary>Creates a particle effect when the form opens, and draws it a fixed number of orders above the form.</summary>
[ScriptVisible]
public class CUIParticleScript : CUIComponent
{
    /// <summary>Copied as the effect. Comes before the path.</summary>
    [Setting] public SceneObject? templateEffect;
    [Setting] public string m_resPath = "";

    /// <summary>Without effect here, like the next.</summary>
    [Setting] public bool m_isFixScaleToForm;
    [Setting] public bool m_isFixScaleToParticleSystem;

    /// <summary>How far above the form.</summary>
    [Setting] public int addSortingOrder;

    private CAsset? asset;
    private SceneObject? m_fxObj;

    public override void OnOpen()
    {
        base.OnOpen();
        LoadRes();
    }

    /// <summary>Creates the effect, once.</summary>
    public void LoadRes()
    {
        if (m_fxObj.Exists() || CreateEffect() is not { } effect)
            return;

        m_fxObj = effect;
        effect.Transform.SetParent(Transform, false);
        MyUtils.ResetTransform(effect.Transform);

        var depth = SceneObject.Get<UIDepth>() ?? SceneObject.AddComponent<UIDepth>();
        depth.order = addSortingOrder;
        depth.ResetOrder();
    }

    public void LoadRes(string resName)
    {
        if (!m_isInitialized)
            return;

        m_resPath = resName;
        LoadRes();
    }

    /// <summary>Joins the form that now stands above.</summary>
    public void InitPS()
    {
        m_isInitialized = false;
        Initialize(SceneObject.GetInAncestors<CUIForm>());
    }

    public void SetSortingOrder()
    {
        if (SceneObject.GetInAncestors<Canvas>() is { } canvas)
            SetSortingOrder(canvas.SortingCanvas.SortingOrder);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        asset?.Release(this, true);
        asset = null;
    }

    private SceneObject? CreateEffect()
    {
        if (templateEffect.Exists())
            return SceneObject.Copy(templateEffect, Transform);
        if (m_resPath.Length == 0)
            return null;

        var root = ABSystem.ui.RootOf(m_resPath);
        if (root.LoadImme(AbTag.Null, enResType.eTemplate, m_resPath, true) is not { resTemplate: not null } loaded)
            return null;

        asset?.Release(this, true);
        asset = loaded;
        asset.Retain(this);
        return asset.Instantiate();
    }
}
