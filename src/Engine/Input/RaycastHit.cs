namespace Hushery.Engine;

/// <summary>One graphic under a pointer.</summary>
public struct RaycastHit
{
    public SceneObject? Object;
    public Raycaster? Raycaster;
    public float Distance;

    /// <summary>Place in the raycaster's own answer, the topmost first.</summary>
    public int Index;
    public int Depth;
    public int SortingLayer;
    public int SortingOrder;
}
