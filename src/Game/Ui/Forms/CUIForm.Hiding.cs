/*
 * Keeps a form's reasons for being hidden as bits in m_hideFlags and switches canvas, input,
 * related scenes and components when the first reason arrives or the last one goes. Hide and
 * Appear mirror each other: both change the bits, act only if m_isHided must change, tell the
 * components and then call the manager's ResetAllFormHideOrShowState. Related scenes and their
 * cameras stand in two lists matched by index, so the lists must grow together.
 */
using Hushery.Engine;

namespace UGUI;

public partial class CUIForm
{
    /// <summary>Scenes shown behind the form. They follow its visibility.</summary>
    public readonly List<SceneObject> m_relatedScenes = [];

    /// <summary>The cameras found in each of these scenes.</summary>
    public readonly List<List<Camera>> m_relatedSceneCamera = [];

    /// <param name="hideFlag">The reason, one or more bits of <see cref="enFormHideFlag"/>.</param>
    /// <param name="dispatchVisibleChangedEvent">Without effect.</param>
    public void Hide(int hideFlag, bool dispatchVisibleChangedEvent)
    {
        if (m_alwaysKeepVisible)
            return;

        m_hideFlags |= hideFlag;
        if (m_hideFlags == 0 || m_isHided)
            return;

        // Set before the calls below, so that a component or the manager calling Hide again
        // meanwhile only adds its bit and returns.
        m_isHided = true;
        SetCanvasEnable(false);
        TryEnableInput(false);
        ShowRelatedScenes(false);
        TellComponents(static (component, _) => component.OnHide());
        CUIManager.Instance.ResetAllFormHideOrShowState();
    }

    /// <inheritdoc cref="Hide"/>
    public void Appear(int hideFlag, bool dispatchVisibleChangedEvent)
    {
        if (m_alwaysKeepVisible)
            return;

        // Takes away only the given reasons. With flags 3 (custom and other form), Appear(1)
        // leaves 2 and the form stays hidden until Appear(2).
        m_hideFlags &= ~hideFlag;
        if (m_hideFlags != 0 || !m_isHided)
            return;

        m_isHided = false;
        SetCanvasEnable(true);
        if (canvas.Exists())
            canvas.SortingOrder = m_sortingOrder;
        TryEnableInput(true);
        ShowRelatedScenes(true);
        TellComponents(static (component, _) => component.OnAppear());
        CUIManager.Instance.ResetAllFormHideOrShowState();
    }

    public void SetActive(bool active)
    {
        // The object is switched before the flag, so components hear OnAppear on an active object
        // and OnHide on one already switched off.
        SceneObject.ActiveSelf = active;
        if (active)
            Appear((int)enFormHideFlag.HideByCustom, true);
        else
            Hide((int)enFormHideFlag.HideByCustom, true);
    }

    public void SetHideUnderForm(bool isHideUnderForm)
    {
        m_hideUnderForms = isHideUnderForm;
        CUIManager.Instance.ResetAllFormHideOrShowState();
    }

    public void SetCanvasEnable(bool enable)
    {
        if (canvasScaler.Exists())
            canvasScaler.Enabled = enable;
        if (canvas.Exists())
            canvas.Enabled = enable;
    }

    public void TryEnableInput(bool isEnable)
    {
        // Switching off passes whatever the setting; switching on is refused while m_disableInput
        // is set, so appearing can't give input to a form that is set to take none.
        if (graphicRaycaster.Exists() && !(isEnable && m_disableInput))
            graphicRaycaster.Enabled = isEnable;
    }

    public bool IsRelatedSceneExist(string sceneName) => m_relatedScenes.Exists(scene => scene.Exists() && scene.Name == sceneName);

    public void AddRelatedScene(SceneObject scene, string sceneName)
    {
        scene.Name = sceneName;
        scene.Transform.SetParent(m_root?.Transform, false);
        scene.Transform.LocalPosition = default;
        scene.Transform.LocalRotation = System.Numerics.Quaternion.Identity;
        m_relatedScenes.Add(scene);
        // The empty camera list must follow its scene at once: the next line fills it by the last
        // index, and ShowRelatedScenes uses one index for both lists.
        m_relatedSceneCamera.Add([]);
        AddRelatedSceneCamera(m_relatedSceneCamera.Count - 1, scene);
    }

    public void AddRelatedSceneCamera(int index, SceneObject? go)
    {
        if (index >= 0 && index < m_relatedSceneCamera.Count && go.Exists())
            go.GetAllBelow(m_relatedSceneCamera[index]);
    }

    public void SetSceneCameraEnable(int index, bool enable)
    {
        if (index < 0 || index >= m_relatedSceneCamera.Count)
            return;

        foreach (var camera in m_relatedSceneCamera[index])
        {
            if (camera.Exists())
                camera.Enabled = enable;
        }
    }

    private void ShowRelatedScenes(bool show)
    {
        for (var i = 0; i < m_relatedScenes.Count; i++)
        {
            CUIUtility.SetSceneObjectLayer(m_relatedScenes[i], show ? CUIUtility.c_UIBottomBg : CUIUtility.c_hideLayer);
            SetSceneCameraEnable(i, show);
        }
    }
}
