using System.Diagnostics;
using System.Text.RegularExpressions;
using Hushery.Engine;

/// <summary>What the two dumps share: the filter, the totals, a column of buttons and a table of rows in one scroll view.</summary>
[ScriptVisible]
public abstract class DumpPanel : ToolPanel
{
    /// <summary>Like the test panel's marker. No operation of a dump carries it.</summary>
    [AttributeUsage(AttributeTargets.Method)]
    public sealed class TestAttribute(string name) : Attribute
    {
        public readonly string name = name;
    }

    /// <summary>A row of the table.</summary>
    public sealed record CData(string strTitle, string strResPath, EngineObject obj);

    private static readonly TimeSpan FilterTimeout = TimeSpan.FromMilliseconds(200);

    [Setting(Required = true)] public DropDown searchType = null!;
    [Setting(Required = true)] public Button btnSearch = null!;
    [Setting(Required = true)] public InputField inFilterRegex = null!;

    /// <summary>Repeats the totals, which the filter's placeholder can't show once something is typed.</summary>
    [Setting(Required = true)] public Label txtStatus = null!;
    [Setting(Required = true)] public Image imgSeer = null!;
    [Setting(Required = true)] public CUITableView uiSearchResultTableView = null!;
    [Setting(Required = true)] public Button rowTemplate = null!;

    public readonly List<CData> data = [];

    /// <summary>Sprites that were made for previews. They end with the panel.</summary>
    public readonly Dictionary<string, Sprite> spriteMap = [];

    private readonly Queue<Button> mObjPool = [];
    private readonly List<Button> mObjList = [];
    private string hint = "";

    private ScrollView List => uiSearchResultTableView.ScrollView!;

    public abstract void OnSearchClick();

    public abstract void DumpShader();

    public Button CreateButton(string text, Action? action = null)
    {
        if (!mObjPool.TryDequeue(out var button))
            button = DuplicateGO(rowTemplate.SceneObject).Get<Button>()!;
        button.Transform.MoveToLast();
        button.SceneObject.ActiveSelf = true;
        button.SceneObject.GetBelow<Label>()!.Text = text;
        button.Clicked.Clear();
        if (action != null)
            button.Clicked.Add(action);
        mObjList.Add(button);
        List.Content = (RectTransform)button.Transform.Parent!;
        return button;
    }

    public void Clear()
    {
        foreach (var button in mObjList)
        {
            button.SceneObject.ActiveSelf = false;
            mObjPool.Enqueue(button);
        }

        mObjList.Clear();
        data.Clear();
        List.Stop();
        List.Content!.AnchoredPosition = List.Content.AnchoredPosition with { Y = 0 };
        List.Content = uiSearchResultTableView.rectTransform;
        uiSearchResultTableView.SetItemCount(0);
    }

    public void OnInitItem(ref CTableCell? cell, int index, int cellNum)
    {
        var label = uiSearchResultTableView.CellFrom(rowTemplate.SceneObject, ref cell, index).GetBelow<Label>()!;
        label.Markup = false;
        label.ShowBeginning($"{index}.{data[index].strTitle} {data[index].strResPath}");
    }

    public void ShowTexture2DSeer(Sprite? sprite)
    {
        imgSeer.Sprite = sprite;
        imgSeer.SceneObject.ActiveSelf = true;
    }

    public void HidTexture2DSeer() => imgSeer.SceneObject.ActiveSelf = false;

    public void DumpAb() { }
    public void DumpAsset() { }
    public void DumpAtlasAB() { }
    public void DumpAtlasAsset() { }
    public void DumpTexture2D() { }
    public void OnSelect() { }

    protected override void SetUp()
    {
        hint = txtStatus.Text;
        searchType.Entries = [.. Enum.GetValues<enResType>().Where(kind => kind is > enResType.eInvalid and < enResType.eMax).Select(kind => kind.ToString())];
        btnSearch.Clicked.Add(OnSearchClick);
        imgSeer.SceneObject.Get<Button>()?.Clicked.Add(HidTexture2DSeer);
        uiSearchResultTableView.onInitItem += OnInitItem;
    }

    protected override void OnDestroy()
    {
        foreach (var sprite in spriteMap.Values)
            sprite.Destroy();
        spriteMap.Clear();
        data.Clear();
        Resources.UnloadUnused();
        base.OnDestroy();
    }

    /// <summary>Clears the panel, shows the totals and gives the live objects whose names pass the filter. None for a bad filter.</summary>
    protected List<T> Search<T>() where T : EngineObject
    {
        if (!DeveloperTools.Allowed)
            return [];

        Clear();
        var found = ObjectRegistry.All<T>();
        var isFiltered = inFilterRegex.Text.Length > 0;
        try
        {
            if (isFiltered)
            {
                // The limit is for each name, and there are thousands.
                var (filter, start) = (new Regex(inFilterRegex.Text, RegexOptions.None, FilterTimeout), Stopwatch.StartNew());
                found.RemoveAll(one => start.Elapsed > FilterTimeout
                    ? throw new RegexMatchTimeoutException(one.Name, inFilterRegex.Text, FilterTimeout)
                    : !filter.IsMatch(one.Name));
            }
        }
        catch (Exception e) when (e is ArgumentException or RegexMatchTimeoutException)
        {
            inFilterRegex.Placeholder = Totals(0, 0);
            txtStatus.Text = e is ArgumentException ? "This filter is no regular expression." : "This filter takes too long.";
            return [];
        }

        inFilterRegex.Placeholder = Totals(found.Count, found.Sum(one => one.MemorySize));
        txtStatus.Text = isFiltered ? inFilterRegex.Placeholder : hint;
        return found;
    }

    /// <summary>The largest first, and of equally large ones the latest.</summary>
    protected void ListShaders()
    {
        foreach (var shader in Enumerable.Reverse(Search<Shader>()).OrderByDescending(shader => shader.MemorySize))
        {
            var size = GameUtility.FormatBytes(shader.MemorySize);
            CreateButton($"[<color=green>{shader.Name}</color>]{size}\nisSupported:{shader.IsSupported} renderQueue:{shader.Queue}");
        }
    }

    private static string Totals(int count, long bytes) => $"总数:{count}${GameUtility.FormatBytes(bytes)}";
}
