using System.Numerics;
using Hushery.Engine;

/// <summary>Cuts the image on its object to a disc or a ring, or to a part of one. Only the shape is hit.</summary>
[ScriptVisible]
public class CircleImage2 : MeshEffect, IHitFilter
{
    /// <inheritdoc cref="CircleImage1.fillPercent"/>
    [Setting] public float fillPercent = 1;

    /// <inheritdoc cref="CircleImage1.isSolidCircle"/>
    [Setting] public bool fill = true;
    [Setting] public float thickness = 5;

    /// <inheritdoc cref="CircleImage1.segements"/>
    [Setting] public int segements = 30;

    public readonly List<Vector2> innerVertices = [];
    public readonly List<Vector2> outterVertices = [];

    public Image? image { get; private set; }

    public override void ModifyMesh(MeshBuilder mesh)
    {
        if (image.Exists())
            new CircleShape(fillPercent, fill, thickness, segements)
                .Fill(mesh, image, image.OverrideSprite, outterVertices, innerVertices);
    }

    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? eventCamera) =>
        !image.Exists() || CircleShape.IsHit(screenPoint, eventCamera, image, image.OverrideSprite, outterVertices, innerVertices);

    bool IHitFilter.AcceptsHit(Vector2 screen, Camera? camera) => IsRaycastLocationValid(screen, camera);

    protected override void OnWake() => image = SceneObject.Get<Image>();
}
