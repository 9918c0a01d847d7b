/*
 * Attaches an item to a given parent and hides it again on Reset. Call Reset before mounting
 * another, since MountItem leaves the previous item showing.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>A page that holds one item object at a time.</summary>
[ScriptVisible]
public class ScrollViewPageCell : Component
{
    public bool hasCell;
    public Component? item;

    public void MountItem(Transform parent, Component item)
    {
        hasCell = true;
        this.item = item;
        item.Transform.SetParent(parent, true);
        item.Transform.LocalPosition = Vector3.Zero;
        item.Transform.LocalScale = Vector3.One;
        item.SceneObject.ActiveSelf = true;
    }

    public void Reset()
    {
        hasCell = false;
        // The item may have been destroyed meanwhile.
        if (item.Exists())
            item.SceneObject.ActiveSelf = false;
        item = null;
    }
}
