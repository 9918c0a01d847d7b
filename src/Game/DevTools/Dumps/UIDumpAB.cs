using Hushery.Engine;

/// <summary>The dump whose search is chosen by whoever opens it. Its kinds and its table serve none.</summary>
[ScriptVisible]
public class UIDumpAB : DumpPanel
{
    private Action? onSearchFunc;

    public override void OnSearchClick() => onSearchFunc?.Invoke();

    /// <summary>Makes the search button list the shaders.</summary>
    public override void DumpShader() => onSearchFunc = ListShaders;
}
