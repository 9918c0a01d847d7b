using Hushery.Engine;

/// <summary>The parts of a portrait, which the scripts fill.</summary>
[ScriptVisible]
public class CharacterFaceExpressionChange : Component
{
    [Setting] public Image? ColorBG_1;
    [Setting] public Image? ColorBG_2;
    [Setting] public Image? Appearance;
    [Setting] public Image? FacialExpression_1;
    [Setting] public Image? FacialExpression_2;
    [Setting] public SkeletonGraphic? RoleSkeGraphic;
    [Setting] public SkeletonGraphic? ExpressionSkeGraphic;
    [Setting] public SkeletonGraphic? HairSkeGraphic;
    [Setting] public BoneFollower? HeadBoneFolGraphic;

    /// <summary>Lets go of the backgrounds and expressions. The appearance keeps its picture.</summary>
    public void Dispose()
    {
        foreach (var image in new[] { ColorBG_1, ColorBG_2, FacialExpression_1, FacialExpression_2 })
            image?.Sprite = null;
    }
}
