using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

public delegate void QueryPurchasesScheduleResultDelegate(TrelvanError error, List<TrelvanIAPPurchase>? purchases);

/// <summary>Asks the store again and again. This is how a purchase is found that a failure or a restart left unfinished.</summary>
public sealed class QueryPurchasesScheduler(TrelvanConfiguration configuration, TrelvanPaymentType paymentType) : Timer.ITimerTask
{
    private const int PeriodSeconds = 30;

    private (TransactionQuerier Querier, Timer Timer, QueryPurchasesScheduleResultDelegate Done)? running;

    /// <summary>The first query starts inside the call. While it runs, a second start is ignored.</summary>
    public void Start(QueryPurchasesScheduleResultDelegate done)
    {
        if (running != null) return;
        var timer = new Timer(configuration.MainThreadHost);
        running = (new TransactionQuerier(configuration, paymentType), timer, done);
        timer.Schedule(this, PeriodSeconds);
    }

    public void Stop()
    {
        running?.Timer.Cancel();
        running?.Querier.Destroy();
        running = null;
    }

    void Timer.ITimerTask.Run()
    {
        UniformLogger.Info(nameof(QueryPurchasesScheduler), "QueryInventory");
        running?.Querier.Query((error, purchases) => running?.Done(error, purchases));
    }
}
