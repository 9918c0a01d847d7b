/// <summary>The replies that the widgets of the daily rewards are filled from. Scripts make the calls and hand the texts in.</summary>
public partial class UserDataManager
{
    public Getusertask? SetUserTasks(string? reply) => Store(reply, out Getusertask);

    public Getboxlist? SetBoxList(string? reply) => Store(reply, out Getboxlist);

    public List<TicketItemInfo> SetWheelPrizes(string? reply) => Store(reply, out tickListInfo)?.ticketarr ?? [];

    /// <summary>Takes the totals after a task or a chest has paid.</summary>
    internal void TakeDailyReward(HttpInfoReturn<Achievetaskprice> reply)
    {
        Achievetaskprice = reply;
        if (reply.data is { } totals)
            ResetKeysAndDiamonds(totals.bkey, totals.diamond, true);
    }
}
