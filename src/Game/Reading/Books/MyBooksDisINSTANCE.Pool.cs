using Hushery.Engine;

// The pool of the bubbles that show comments at a chapter's end.
public partial class MyBooksDisINSTANCE
{
    private readonly List<SceneObject> idleBubbles = [], usedBubbles = [], allBubbles = [];

    public List<SceneObject> GetNowUseGame() => usedBubbles;

    public List<SceneObject> GetAllGameInite() => allBubbles;

    /// <summary>Forgets the idle bubbles. Destroying them is up to whoever holds them.</summary>
    public void BarrageInit() => idleBubbles.Clear();

    /// <summary>The bubble that has been idle longest, still hidden, or a new one.</summary>
    public SceneObject? GetPrefb()
    {
        foreach (var bubbles in new[] { idleBubbles, usedBubbles, allBubbles })
            bubbles.RemoveAll(bubble => !bubble.Exists());

        var taken = idleBubbles.FirstOrDefault();
        if (taken != null)
            idleBubbles.RemoveAt(0);
        else if ((taken = ResourceManager.Instance.LoadAssetBundleUI(UIFormName.BarrageItem)) != null)
            allBubbles.Add(taken);
        else
            return null;

        usedBubbles.Add(taken);
        return taken;
    }

    public void SetPool(SceneObject go)
    {
        if (!idleBubbles.Contains(go))
            idleBubbles.Add(go);
        go.SetActiveEx(false);
        usedBubbles.Remove(go);
    }
}
