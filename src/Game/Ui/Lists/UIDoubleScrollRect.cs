using Hushery.Engine;

/// <summary>Lets one drag move either of two nested scroll views, whichever runs along it.</summary>
[ScriptVisible]
public class UIDoubleScrollRect : Component, IBeginDrag, IDrag, IEndDrag
{
    [Setting(Required = true)] public ScrollView? hScroll;
    [Setting(Required = true)] public ScrollView? vScroll;

    public bool IsValid(SceneObject go) => true;

    public void OnBeginDrag(PointerEvent e)
    {
        hScroll!.OnBeginDrag(e);
        vScroll!.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        // More sideways than up or down.
        var isHorizontal = Math.Abs(e.Delta.X) > Math.Abs(e.Delta.Y);
        hScroll!.Enabled = isHorizontal;
        vScroll!.Enabled = !isHorizontal;
        hScroll.OnDrag(e);
        vScroll.OnDrag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        hScroll!.OnEndDrag(e);
        vScroll!.OnEndDrag(e);
        hScroll.Enabled = vScroll.Enabled = true;
    }
}
