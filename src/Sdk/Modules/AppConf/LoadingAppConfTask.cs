/*
 * Starts a request and a timer that both end in Finish, where the first to arrive takes the
 * callback and the other finds none.
 */
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>One attempt at one host. Answers once: with the reply, or with nothing after five seconds.</summary>
internal sealed class LoadingAppConfTask(TrelvanConfiguration configuration, string url)
{
    private const int TimeLimit = 5000;

    private Action<AppConfInternal?, long>? answer;

    public void Start(Action<AppConfInternal?, long> answer)
    {
        this.answer = answer;
        new AppConfService(configuration).Load(url, Finish);
        configuration.MainThreadHost.AddTimerTask(TimeoutAction, TimeLimit / 1000f);
    }

    public void Stop() => configuration.MainThreadHost.RemoveTimerTask(TimeoutAction);

    private void TimeoutAction() => Finish(null, TimeLimit);

    private void Finish(AppConfInternal? appconfig, long consumeTime)
    {
        var pending = answer;
        // Cleared before the callback runs, so a call from within it or a later one returns early.
        answer = null;
        if (pending == null) return;
        Stop();
        pending(appconfig, consumeTime);
    }
}
