using System.Collections;
using Hushery.Engine;

/// <summary>A bundle or an asset: something that loads, at once or stepped by <see cref="ABMgr"/>, and is held by referrers.</summary>
[HotPatchable]
public abstract class AbTask
{
    /// <summary>A bundle starts to load while at most this many do, so one more can run.</summary>
    public static int MAX_BUNDLE_ASYNC_NUM = 1;
    public static int cur_bundle_async_num;

    /// <summary>How many built-in resources load at a time.</summary>
    public static int MAX_ASSET_ASYNC_NUM = 1;
    public static int cur_asset_async_num;

    /// <summary>Who holds it. Texts are referrers by value, objects by identity.</summary>
    private protected readonly HashSet<object> mReferenceSet = [];

    protected bool mIsDone;

    private IEnumerator? routine;

    static AbTask() => ProcessState.Register(() =>
    {
        MAX_BUNDLE_ASYNC_NUM = MAX_ASSET_ASYNC_NUM = 1;
        cur_bundle_async_num = cur_asset_async_num = 0;
    });

    protected AbTask(AbWork woker, AbResConfig? abConfig, AbResItem? abConfigItem)
    {
        this.woker = woker;
        this.abConfig = abConfig;
        this.abConfigItem = abConfigItem;
    }

    /// <summary>The root that made the task.</summary>
    public AbWork? woker { get; set; }

    public AbResConfig? abConfig { get; set; }

    /// <summary>The bundle's entry; null for a built-in resource.</summary>
    public AbResItem? abConfigItem { get; set; }

    /// <summary>Set by scripts to give the task up: it counts as done, and its callbacks never run.</summary>
    public bool IsDispose { get; set; }

    public string? strError { get; set; }

    public enAbLoadState loadState { get; set; }

    public int retainCount => mReferenceSet.Count;

    public object[] GetReferenceSet() => [.. mReferenceSet];

    public abstract bool IsLoaded();

    public abstract bool IsDone();

    /// <summary>From 0 to 1.</summary>
    public abstract float Progress(bool bRecursively);

    /// <summary>In bytes, like the next.</summary>
    public virtual int GetAllSize() => 0;

    public virtual int GetCurSize() => 0;

    public abstract void Retain(object referencer);

    public abstract void Release(object referencer, bool recursively);

    /// <summary>Makes the routine that loads. The pump steps it once a frame, whatever it yields.</summary>
    public virtual IEnumerator DoUpdate()
    {
        yield break;
    }

    /// <summary>Runs the waiting callbacks, and forgets them.</summary>
    public abstract void DoneCallback();

    public virtual void Clear()
    {
        Abandon();
        strError = null;
        mIsDone = false;
        abConfigItem = null;
        woker = null;
        loadState = enAbLoadState.eNonLoad;
        mReferenceSet.Clear();
    }

    /// <summary>Steps the routine once; false when it has ended. When it raises, the task is done with that error.</summary>
    public bool Advance()
    {
        try
        {
            if (routine?.MoveNext() == true)
                return true;
        }
        catch (Exception e)
        {
            routine = null;
            Fail(e.Message);
            throw;
        }

        routine = null;
        return false;
    }

    /// <summary>Ends the routine where it stands, which gives back what it has taken.</summary>
    internal void Abandon()
    {
        var abandoned = routine;
        routine = null;
        (abandoned as IDisposable)?.Dispose();
    }

    private protected void JoinPump()
    {
        routine = DoUpdate();
        ABMgr.Instance.asyncTaskList.Add(this);
    }

    private protected virtual void Fail(string error)
    {
        strError = error;
        mIsDone = true;
    }

    /// <summary>A callback that raises costs only itself.</summary>
    private protected static void CallEach<T>(ref Action<T>? waiting, T task)
    {
        var callbacks = waiting;
        waiting = null;
        foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
        {
            try
            {
                callback(task);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"A callback of {task}");
            }
        }
    }

    private protected string Describe(char kind, string? name, bool isLoadImme) => $"({Progress(true) * 100:F2})[{kind}]{name},async = {!isLoadImme}";
}
