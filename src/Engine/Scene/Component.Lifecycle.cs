namespace Hushery.Engine;

public abstract partial class Component
{
    private bool woken, started;
    private Hook hooks;

    /// <summary>The enable hook has run and the disable hook hasn't.</summary>
    internal bool IsRunning { get; private set; }

    /// <summary>The rectangle that was told last to a component that listens for it.</summary>
    internal Rect ToldRect { get; set; }

    /// <summary>The frame lists that hold this component.</summary>
    internal Hook Listed { get; set; }

    /// <summary>Late hooks of such components come after all others.</summary>
    internal virtual bool RunsLast => false;

    internal bool Handles(Hook hook) => (hooks & hook) != 0;

    internal void Attach(SceneObject to)
    {
        owner = to;
        hooks = Hooks.Of(GetType());
    }

    /// <summary>Wakes, enables or disables the component as its flags and its object's ask for.</summary>
    internal void ApplyState()
    {
        if (owner == null || IsDestroyed)
            return;
        if (owner.ActiveInTree && !woken)
        {
            woken = true;
            Run(Hook.Wake);
        }
        // The wake hook may have disabled the component or its object.
        var shouldRun = woken && IsActive;
        if (shouldRun == IsRunning)
            return;
        IsRunning = shouldRun;
        Transform.MarkTreeChanged();
        if (!shouldRun)
        {
            Run(Hook.Disable);
            return;
        }
        if (started)
            FrameHooks.Add(this);
        else
            FrameHooks.AwaitStart(this);
        if (Handles(Hook.RectChanged))
            RectWatch.Add(this);
        Run(Hook.Enable);
    }

    internal void Start()
    {
        started = true;
        Run(Hook.Start);
        if (IsRunning)
            FrameHooks.Add(this);
    }

    internal void MarkDestroyed()
    {
        IsDestroyed = true;
        Transform.MarkTreeChanged();
    }

    /// <summary>Runs the last hooks and takes the component off its object.</summary>
    internal void Bury()
    {
        if (owner == null)
            return;
        EndRunning();
        RunDestroy();
        owner.Remove(this);
    }

    internal void EndRunning()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Run(Hook.Disable);
    }

    internal void RunDestroy()
    {
        Routines.StopAll(this);
        DelayedCalls.RemoveAll(this);
        if (!woken)
            return;
        woken = false;
        Run(Hook.Destroy);
    }

    /// <summary>
    /// Runs one hook; of a destroyed component only the last two. What it raises is logged with the object's path, and
    /// everything else goes on.
    /// </summary>
    internal void Run(Hook hook, bool value = false)
    {
        if (!Handles(hook) || IsDestroyed && hook is not (Hook.Disable or Hook.Destroy))
            return;
        try
        {
            switch (hook)
            {
                case Hook.Wake: OnWake(); break;
                case Hook.Enable: OnEnable(); break;
                case Hook.Start: OnStart(); break;
                case Hook.FixedUpdate: OnFixedUpdate(); break;
                case Hook.Update: OnUpdate(); break;
                case Hook.LateUpdate: OnLateUpdate(); break;
                case Hook.Disable: OnDisable(); break;
                case Hook.Destroy: OnDestroy(); break;
                case Hook.RectChanged: OnRectChanged(); break;
                case Hook.ChildrenChanged when IsRunning: OnChildrenChanged(); break;
                case Hook.ParentChanged when woken: OnParentChanged(); break;
                case Hook.Quit when woken && enabled: OnQuit(); break;
                case Hook.Pause when woken && enabled: OnPause(value); break;
                case Hook.Focus when woken && enabled: OnFocus(value); break;
            }
        }
        catch (Exception e)
        {
            LogFailure(e, "On" + hook);
        }
    }

    /// <summary>Logs what failed in or on account of the component.</summary>
    protected internal void LogFailure(Exception e, string what) => Log.Exception(e, $"{owner?.Path}: {GetType().Name}.{what}");
}
