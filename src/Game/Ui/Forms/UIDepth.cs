using Hushery.Engine;
using UGUI;

/// <summary>Draws what is on and below its object a fixed number of orders above the form, and follows the form's visibility.</summary>
[ScriptVisible]
public class UIDepth : CUIComponent
{
    /// <summary>How far above the form.</summary>
    [Setting] public int order = 1;

    /// <summary>Sorts by a canvas on the object; otherwise the renderers on it and below get the order.</summary>
    [Setting] public bool isUI;

    /// <summary>Applies the order when the component starts.</summary>
    [Setting] public bool autoSetOrder;

    /// <summary>The form's own order.</summary>
    public int addSortingOrder;

    /// <summary>Null until the form has opened or somebody has decided.</summary>
    public bool? isActive;

    public int GetSortingOrder() => order + addSortingOrder;

    public void Init()
    {
        if (!myForm.Exists())
            Initialize(SceneObject.GetInAncestors<CUIForm>());
        if (addSortingOrder == 0 && Transform.Parent?.SceneObject.GetInAncestors<Canvas>() is { } above)
            addSortingOrder = above.SortingCanvas.SortingOrder;
    }

    public void ResetOrder()
    {
        Init();
        if (isUI)
        {
            var canvas = SceneObject.Get<Canvas>() ?? SceneObject.AddComponent<Canvas>();
            canvas.OverrideSorting = true;
            canvas.SortingOrder = GetSortingOrder();
            return;
        }

        var renderers = new List<Renderer>();
        SceneObject.GetAllBelow(renderers);
        foreach (var renderer in renderers)
            renderer.SortingOrder = GetSortingOrder();
    }

    public void SetActive(bool isOn)
    {
        isActive = isOn;
        SceneObject.SetActiveEx(isOn);
    }

    public override void SetSortingOrder(int sortingOrder)
    {
        base.SetSortingOrder(sortingOrder);
        addSortingOrder = sortingOrder;
        ResetOrder();
    }

    public override void OnOpen()
    {
        base.OnOpen();
        SetActive(isActive ?? SceneObject.ActiveSelf);
    }

    public override void OnClose()
    {
        base.OnClose();
        SceneObject.SetActiveEx(false);
    }

    public override void OnHide()
    {
        base.OnHide();
        SceneObject.SetActiveEx(false);
    }

    public override void OnAppear()
    {
        base.OnAppear();
        SceneObject.SetActiveEx(true);
    }

    protected override void OnStart()
    {
        if (autoSetOrder)
            ResetOrder();
    }
}
