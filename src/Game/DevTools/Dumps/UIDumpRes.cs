using Hushery.Engine;

/// <summary>Lists the loaded objects of one kind with the memory that they hold.</summary>
[ScriptVisible]
public class UIDumpRes : DumpPanel
{
    private readonly Dictionary<int, Action<enResType>> onSearchResFuncList = [];
    private ScreenOrientation? m_currentOrientation;

    public override void OnSearchClick()
    {
        var kind = searchType.Index + 1;
        onSearchResFuncList.GetValueOrDefault(kind)?.Invoke((enResType)kind);
    }

    public void OnSearchResCommon(enResType kind)
    {
        IEnumerable<EngineObject> found = kind switch
        {
            enResType.eTemplate => Search<SceneObject>(),
            enResType.eAudio => Search<SoundClip>(),
            enResType.eText => Search<TextAsset>(),
            enResType.eTexture2D => Search<Texture>(),
            enResType.eSprite => Search<Sprite>(),
            enResType.eFont => Search<Font>(),
            enResType.eDataObject => Search<DataObject>(),
            enResType.eShader => Search<Shader>(),
            _ => Search<EngineObject>(),
        };
        data.AddRange(found.Select(one => new CData(one.Name, $"{GameUtility.FormatBytes(one.MemorySize)},{one.Flags}", one)));
        uiSearchResultTableView.SetItemCount(data.Count);
    }

    public override void DumpShader() => ListShaders();

    protected override void SetUp()
    {
        base.SetUp();
        m_currentOrientation = Device.Screen.Orientation;
        Device.Screen.Orientation = ScreenOrientation.LandscapeLeft;
        for (var kind = 1; kind < (int)enResType.eMax; kind++)
            onSearchResFuncList[kind] = OnSearchResCommon;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (m_currentOrientation is { } orientation)
            Device.Screen.Orientation = orientation;
    }
}
