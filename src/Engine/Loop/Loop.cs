namespace Hushery.Engine;

/// <summary>The frame. The window calls <see cref="Step"/> sixty times a second, tests call it by hand.</summary>
public static class Loop
{
    public const int TargetRate = 60;

    private static long fixedTicks;
    private static bool isFocused = true, quitAsked;

    static Loop() => ProcessState.Register(Clear);

    /// <summary>Minimised: frames and real time go on, game time stands.</summary>
    public static bool IsPaused { get; private set; }

    /// <summary>The shut-down has run; the window may close.</summary>
    public static bool HasQuit { get; private set; }

    /// <summary>Runs one whole frame.</summary>
    public static void Step(float seconds)
    {
        if (HasQuit)
            return;
        Time.BeginFrame(seconds, IsPaused);
        Arrivals.BeginFrame();

        MainThread.RunPosted();
        HttpTransport.Tick();
        BundleRequest.Tick();
        PointerInput.Run();

        FrameHooks.RunStarts();
        // Whole ticks, so that a tenth of a second runs exactly five steps.
        fixedTicks += (long)MathF.Round(seconds * TimeSpan.TicksPerSecond);
        for (; fixedTicks >= Time.FixedStepTicks; fixedTicks -= Time.FixedStepTicks)
            FrameHooks.RunFixed();

        FrameHooks.RunUpdates();
        Routines.Run(false);
        DelayedCalls.Run();
        Tweens.Run(Time.FrameTime);
        Animations.Run(Time.FrameTime);

        FrameHooks.RunStarts();
        FrameHooks.RunLate();

        LayoutQueue.Run();
        MeshQueue.Run();
        Drawing.Frame();

        Routines.Run(true);
        Graveyard.Run();
        Scenes.Run();
        if (quitAsked)
            ShutDown();
    }

    public static void SetFocus(bool focused)
    {
        if (focused == isFocused)
            return;
        isFocused = focused;
        FrameHooks.Tell(Hook.Focus, focused);
    }

    public static void SetMinimised(bool minimised)
    {
        if (minimised == IsPaused)
            return;
        IsPaused = minimised;
        FrameHooks.Tell(Hook.Pause, minimised);
    }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => quitAsked = true;

    private static void ShutDown()
    {
        HasQuit = true;
        FrameHooks.Tell(Hook.Quit);
        KeyValueStore.Flush();
        Scenes.DestroyAll();
        // Destroy hooks may have kept something too.
        KeyValueStore.Flush();
    }

    private static void Clear()
    {
        fixedTicks = 0;
        isFocused = true;
        IsPaused = quitAsked = HasQuit = false;
    }
}
