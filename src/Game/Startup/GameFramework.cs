using ADTracking;
using Hushery.Engine;

namespace Framework;

/// <summary>The root component: sets the device up, prepares the system once, then drives its frames.</summary>
public abstract class GameFramework : CMonoSingleton<GameFramework>
{
    public FirebaseTracker firebaseTracker = new();

    /// <summary>Nothing runs in the frames before the managers exist.</summary>
    protected bool m_isSystemPrepared;

    private bool lockFPS_SGame = true;

    /// <summary>Pauses less resumptions.</summary>
    public int appPauseCount { get; private set; }

    /// <summary>Focus gained less focus lost.</summary>
    public int appFocusCount { get; private set; }

    public bool LockFPS
    {
        get => lockFPS_SGame;
        set
        {
            lockFPS_SGame = value;
            setTargetFrameRate();
        }
    }

    public abstract void PrepareGameSystem();

    /// <summary>The frame rate is always the same, and the runtime keeps it.</summary>
    public void setTargetFrameRate() { }

    public void OnAndroidApplicationWillEnterForeground(string msg) { }

    public void OnIOSApplicationWillEnterForeground(string msg) { }

    protected override void Init() => SceneObject.Keep();

    protected override void OnStart()
    {
        firebaseTracker.Init("");
        GameUtility.SetGameViewScale();

        var screen = Device.Screen;
        screen.NeverSleep = true;
        screen.RotateToLandscapeLeft = screen.RotateToLandscapeRight = false;
        screen.RotateToPortrait = screen.RotateToPortraitUpsideDown = true;
        screen.Orientation = ScreenOrientation.Automatic;

        GameSettings.Init();
        PrepareGameSystem();
        LockFPS = true;
    }

    protected override void OnPause(bool paused) => appPauseCount += paused ? 1 : -1;

    protected override void OnFocus(bool focused) => appFocusCount += focused ? 1 : -1;
}
