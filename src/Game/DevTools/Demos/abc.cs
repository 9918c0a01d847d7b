using Hushery.Engine;

/// <summary>Looks a sprite up in an atlas.</summary>
[ScriptVisible]
public class abc : Component
{
    [Setting(Required = true)] public SpriteAtlas atlas = null!;

    public void test() => Log.Error(atlas.Get("0001")?.ToString() ?? "Null");
}
