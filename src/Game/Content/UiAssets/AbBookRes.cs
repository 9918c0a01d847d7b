using Hushery.Engine;

/// <summary>Names the assets that the launch preloads, on the template "assets/bundle/BookPreview/icon.prefab".</summary>
public class AbBookRes : Component
{
    [Setting] public string[] objs = [];
}
