using Framework;
using Hushery.Engine;

/// <summary>The layer above all screens. It holds the sparks under the player's finger.</summary>
[ScriptVisible]
public class GlobalForm : CMonoSingleton<GlobalForm>
{
    [Setting(Required = true)] public SceneObject? touchEffect;

    public void EnableTouchEffect() => touchEffect.SetActiveEx(true);

    public void DisableTouchEffect() => touchEffect.SetActiveEx(false);

    protected override void Init()
    {
        base.Init();
        EnableTouchEffect();
    }
}
