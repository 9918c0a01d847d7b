using System.Numerics;
using Hushery.Engine;

/// <summary>Shows a sprite as a disc or a ring, or as a part of one. Only the shape is hit.</summary>
[ScriptVisible]
public class CircleImage1 : BaseImage
{
    /// <summary>The part that is drawn, 0 to 1.</summary>
    [Setting] public float fillPercent = 1;

    /// <summary>A disc; otherwise a ring.</summary>
    [Setting] public bool isSolidCircle = true;
    [Setting] public float thickness = 5;

    /// <summary>Of the whole circle.</summary>
    [Setting] public int segements = 20;

    /// <summary>1 fits the sprite into the circle.</summary>
    [Setting] public float uiScale = 1;

    public readonly List<Vector2> innerVertices = [];
    public readonly List<Vector2> outterVertices = [];

    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? eventCamera) =>
        CircleShape.IsHit(screenPoint, eventCamera, this, overrideSprite, outterVertices, innerVertices);

    public override bool HitFilter(Vector2 screen, Camera? camera) => IsRaycastLocationValid(screen, camera);

    protected override void FillMesh(MeshBuilder mesh) =>
        new CircleShape(fillPercent, isSolidCircle, thickness, segements, uiScale)
            .Fill(mesh, this, overrideSprite, outterVertices, innerVertices);
}
