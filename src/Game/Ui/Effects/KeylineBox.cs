using Hushery.Engine;

/// <summary>Starts the highlight on its object when another area reaches the one here.</summary>
[ScriptVisible]
public class KeylineBox : Component, IAreaListener
{
    [Setting] public bool isPlay;

    private Animator? anima;

    public void OnAreaEntered(string name)
    {
        Log.Info("开始接触");
        Log.Info(name);
        if (!anima.Exists())
            return;

        anima.Enabled = true;
        if (isPlay)
            anima.Play("Keyline");
    }

    protected override void OnWake() => anima = SceneObject.Get<Animator>();
}
