/// <summary>
/// Tells whether the totals in a reply hold. Of two calls that were under way together nobody knows which one the server dealt with
/// last. So the totals that come second are left out, and the balances are asked for afresh.
/// </summary>
internal sealed class CrossedTotals
{
    private const int SoonMilliseconds = 500, LeastMilliseconds = 20_000, MostMilliseconds = 120_000;

    /// <summary>How many replies have brought totals.</summary>
    private int taken;

    private Reply? current;
    private int nextQuestion;

    /// <summary>Begins a call.</summary>
    public Reply Await() => new(taken);

    /// <summary>What the action sets is set by this reply.</summary>
    public void Read(Reply? reply, Action action)
    {
        var outer = current;
        current = reply;
        try
        {
            action();
        }
        finally
        {
            current = outer;
        }
    }

    /// <summary>The action still belongs to the reply that is being read now, whenever it runs.</summary>
    public Action Keep(Action action)
    {
        var reply = current;
        return () => Read(reply, action);
    }

    /// <summary>Whether the totals that are about to be set hold. Those that come from no reply always do.</summary>
    public bool Take()
    {
        if (current is not { } reply)
            return true;

        if (reply.Holds == null)
        {
            reply.Holds = reply.TakenBefore == taken++;
            StopAsking();
            if (reply.Holds == false)
                Ask(SoonMilliseconds);
        }

        return reply.Holds.Value;
    }

    private void StopAsking() => CTimerManager.Instance.RemoveTimerSafely(ref nextQuestion);

    // Until an answer comes, or totals that hold.
    private void Ask(int pause) => nextQuestion = CTimerManager.Instance.AddTimer(pause, 1, _ =>
    {
        Ask(Math.Clamp(2 * pause, LeastMilliseconds, MostMilliseconds));
        var question = nextQuestion;
        GameHttpNet.Instance.PeekUserInfo(player =>
        {
            if (question == nextQuestion)
                UserDataManager.Instance.TakeTotals(player);
        });
    });

    /// <summary>What a call knows of the others: how many had brought totals before it began.</summary>
    public sealed class Reply(int takenBefore)
    {
        public int TakenBefore => takenBefore;

        /// <summary>Null until its totals are taken.</summary>
        public bool? Holds { get; set; }
    }
}
