using Hushery.Engine;

/// <summary>Shows a dot for each page of the view on its object, and turns the pages by itself.</summary>
[ScriptVisible]
public class ScrollViewPageBar : Component
{
    [Setting] public bool playOnAwake = true;

    /// <summary>Otherwise it stops after one turn.</summary>
    [Setting] public bool loop = true;

    /// <summary>Seconds between turns.</summary>
    [Setting] public float playInterval = 3;
    [Setting] public RectTransform? tipsRoot;

    /// <summary>Carries a toggle that is on for the current page.</summary>
    [Setting(Required = true)] public SceneObject tipsItemTemplate = null!;

    private readonly List<Toggle> useItems = new(8);
    private readonly Stack<Toggle> unseItems = new(8);
    private ScrollViewPage? page;
    private float playTimer;

    public bool isPlaying { get; private set; }

    public void Play()
    {
        isPlaying = true;
        playTimer = 0;
    }

    public void SetTipsCount(int count)
    {
        ClearItems();
        for (var i = 0; i < count; i++)
            useItems.Add(GetItem());
        OnPageIndexChange(0);
    }

    protected override void OnWake()
    {
        tipsItemTemplate.SetActiveEx(false);
        page = SceneObject.Get<ScrollViewPage>();
        page?.onPageIndexChange.Add(OnPageIndexChange);
        if (playOnAwake)
            Play();
    }

    protected override void OnUpdate()
    {
        if (!isPlaying || page == null)
            return;
        if (!page.canAbsorb)
        {
            playTimer = 0;
            return;
        }

        playTimer += Time.FrameTime;
        if (playTimer < playInterval)
            return;
        playTimer = 0;
        isPlaying = loop;
        page.MoveToNext();
    }

    protected override void OnDestroy() => page?.onPageIndexChange.Remove(OnPageIndexChange);

    private void OnPageIndexChange(int idx)
    {
        if (idx >= 0 && idx < useItems.Count)
            useItems[idx].IsOn = true;
    }

    private void ClearItems()
    {
        foreach (var item in useItems)
            RemoveItem(item);
        useItems.Clear();
    }

    private void RemoveItem(Toggle item)
    {
        item.SceneObject.ActiveSelf = false;
        unseItems.Push(item);
    }

    private Toggle GetItem()
    {
        if (!unseItems.TryPop(out var item))
        {
            var copy = SceneObject.Copy(tipsItemTemplate, tipsRoot);
            MyUtils.ResetTransform(copy.Transform);
            item = copy.Get<Toggle>() ?? throw new InvalidOperationException($"{tipsItemTemplate.Path} has no toggle.");
        }

        // While it is inactive: its group would not let the only one that is on go off.
        item.IsOn = false;
        item.SceneObject.ActiveSelf = true;
        item.Transform.MoveToLast();
        return item;
    }
}
