namespace Hushery.Engine;

public sealed partial class Camera
{
    private static readonly List<Camera> Active = [];

    static Camera() => ProcessState.Register(Active.Clear);

    /// <summary>The enabled cameras from the lowest depth to the highest.</summary>
    internal static IReadOnlyList<Camera> InOrder => Active;

    /// <summary>Draws what it shows once, now, into its target.</summary>
    public void Render() => throw new NotImplementedException();

    private static void SortActive() => Active.Sort(static (a, b) => a.depth != b.depth ? a.depth.CompareTo(b.depth) : a.Id.CompareTo(b.Id));
}
