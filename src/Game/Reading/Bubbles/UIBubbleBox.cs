using System.Numerics;
using GameCore.UGUI;
using Hushery.Engine;

namespace UI;

/// <summary>What a bubble carries: a text, a picture or a sound.</summary>
[HotPatchable]
public abstract class UIBubbleBox(UIBubbleItem item, SceneObject root)
{
    public SceneObject sceneObject = root;
    public RectTransform transform = (RectTransform)root.Transform;
    public UIBubbleItem item = item;

    public abstract Vector2 size { get; }

    public virtual void SetActive(bool isOn) => sceneObject.SetActiveEx(isOn);

    /// <summary>Shows the bubble's entry.</summary>
    public abstract void RefreshUI();

    public void SetSize()
    {
        transform.SetSize(0, size.X);
        transform.SetSize(1, size.Y);
    }

    private protected T Part<T>(string path) where T : Component =>
        transform.FindChild(path)?.SceneObject.Get<T>() ?? throw new InvalidOperationException($"{sceneObject.Path} has no {typeof(T).Name} '{path}'.");

    /// <summary>The box's own button, whose taps go to the bubble's listener.</summary>
    private protected UITweenButton WireButton()
    {
        var button = MyUtils.AddMissingComponent<UITweenButton>(sceneObject);
        button.onClick.Add(() => item.OnItemClick?.Invoke(item));
        return button;
    }
}
