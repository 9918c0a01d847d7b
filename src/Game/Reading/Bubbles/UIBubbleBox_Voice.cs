using System.Numerics;
using GameCore.UGUI;
using Hushery.Engine;

namespace UI;

/// <summary>A sound to tap. Playing it is up to the scripts.</summary>
[HotPatchable]
public class UIBubbleBox_Voice : UIBubbleBox
{
    public UITweenButton btnImage;

    public UIBubbleBox_Voice(UIBubbleItem item, SceneObject root) : base(item, root) => btnImage = WireButton();

    public override Vector2 size => new(200, 80);

    /// <summary>There to be replaced.</summary>
    public override void RefreshUI() { }
}
