using Hushery.Engine;
using Trelvan.SDK.Foundation;

/// <summary>The SDK's host component, which also runs one action of the game in each frame.</summary>
public class TrelvanSDKSceneObject : SdkMainThreadHost
{
    private readonly RunnableQueue m_q = new();

    public void RunInMainThread(Action? action) => m_q.Add(action == null ? null : action.Invoke);

    protected override void OnWake() => SceneObject.Keep();

    protected override void OnStart()
    {
        base.OnStart();
        Log.Info("TrelvanSDKSceneObject start");
        TrelvanSDKMain.OnHostStarted();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        m_q.RunNext();
    }
}
