using Hushery.Engine;

/// <summary>Keys (type 1), diamonds (2) and clovers (3). They are as fresh as the last reply that set them.</summary>
public partial class UserDataManager
{
    private const int Keys = 1, Diamonds = 2, Clovers = 3;

    internal readonly CrossedTotals Totals = new();

    // The totals last reported to analytics.
    private int keyNum, diamondNum;

    /// <summary>False when the reply that is being read has crossed with another. Its totals are then left out, and come afresh.</summary>
    public bool DoTotalsHold() => Totals.Take();

    /// <summary>For whoever waits with a reply's totals, as until a wheel has stopped: the action still counts as part of that reply.</summary>
    public Action InThisReply(Action action) => Totals.Keep(action);

    /// <summary>Sets a balance and tells everybody, if the reply's totals hold.</summary>
    /// <param name="vShow">False for a change that the player shouldn't see happen, as at a login.</param>
    public void ResetMoney(int vType, int vNum, bool vShow = true)
    {
        if (!DoTotalsHold())
            return;

        switch (vType)
        {
            case Keys:
                UserData.KeyNum = vNum;
                Scripts.Tell("KeyCountChange", UserData.KeyNum, vShow);
                GamePointKeyNum(vNum);
                break;
            case Diamonds:
                UserData.DiamondNum = vNum;
                EventDispatcher.Dispatch(EventEnum.OnDiamondNumChange, vNum, vShow ? "" : EventEnum.LoginChangeMoney);
                Scripts.Tell("DiamondCountChange", UserData.DiamondNum, vShow);
                GamePointDiamondNum(vNum);
                break;
            case Clovers:
                UserData.LeafNum = vNum;
                Scripts.Tell("CloverCountChange", UserData.LeafNum, vShow);
                break;
        }
    }

    /// <summary>Adds to a balance, which may fall below 0. Scripts show the gain at the given element.</summary>
    public void AddMoney(Transform? transform, int vType, int vNum, bool vShow = true)
    {
        switch (vType)
        {
            case Keys:
                Scripts.Tell("AddMoney", transform, UserData.KeyNum += vNum, vType, vShow);
                GamePointKeyNum(UserData.KeyNum);
                break;
            case Diamonds:
                Scripts.Tell("AddMoney", transform, UserData.DiamondNum += vNum, vType, vShow);
                GamePointDiamondNum(UserData.DiamondNum);
                break;
            case Clovers:
                Scripts.Tell("AddMoney", transform, UserData.LeafNum += vNum, vType, vShow);
                break;
        }
    }

    /// <summary>Adds to the keys, down to 0.</summary>
    public void CalculateKeyNum(int vNum)
    {
        UserData.KeyNum = Math.Max(0, UserData.KeyNum + vNum);
        Scripts.Tell("KeyCountChange", UserData.KeyNum, true);
    }

    /// <summary>Adds to the diamonds, down to 0.</summary>
    public void CalculateDiamondNum(int vNum)
    {
        UserData.DiamondNum = Math.Max(0, UserData.DiamondNum + vNum);
        EventDispatcher.Dispatch(EventEnum.OnDiamondNumChange, UserData.DiamondNum, "");
    }

    /// <summary>Sets the diamonds and tells nobody.</summary>
    public void CatResetMoney(int vNum) => UserData.DiamondNum = vNum;

    /// <summary>Takes the totals of the last saved step.</summary>
    public void OptionCostResultMoneyReset() => TakeTotals(SaveStepInfo?.data);

    /// <summary>Takes the balances from a reply's data, if they hold any. Whoever reads a reply calls this before anybody hears of it.</summary>
    /// <returns>
    /// What has been added, by currency. Null when there are no balances, or when the reply has crossed with another and they come afresh.
    /// </returns>
    public int[]? TakeTotals(object? data)
    {
        if (data is not IHoldsTotals { Totals: var totals } || totals == default || !DoTotalsHold())
            return null;

        var gains = new int[Clovers + 1];
        Take(Keys, totals.Keys, UserData.KeyNum);
        Take(Diamonds, totals.Diamonds, UserData.DiamondNum);
        Take(Clovers, totals.Clovers, UserData.LeafNum);
        return gains;

        void Take(int currency, int? total, int before)
        {
            if (total is not { } now)
                return;
            gains[currency] = now - before;
            ResetMoney(currency, now);
        }
    }

    public void GamePointKeyNum(int total) => ReportChange(ref keyNum, total, EventEnum.UseKey, EventEnum.GetKey);

    public void GamePointDiamondNum(int total) => ReportChange(ref diamondNum, total, EventEnum.UseDiamond, EventEnum.GetDiamond);

    public bool IsPayUser() => Player?.pay_total > 0;

    public void SetPayUser() => SetIsPayState(1);

    public void SetIsPayState(int value) => Player?.pay_total = value;

    /// <summary>Takes the reply about a credited order. False for one without data.</summary>
    internal bool TakeOrder(string reply) => (orderFormSubmitResultInfo = Replies.Read<OrderFormSubmitResultInfo>(reply))?.data != null;

    internal void ResetKeysAndDiamonds(int keys, int diamonds, bool show)
    {
        ResetMoney(Keys, keys, show);
        ResetMoney(Diamonds, diamonds, show);
    }

    // The first total after the start is no gain, and it can't be told from one that follows an empty balance.
    private static void ReportChange(ref int last, int total, string spent, string gained)
    {
        if (last > 0 && total != last)
            GamePointManager.Instance.BuriedPoint(total < last ? spent : gained, option_value: $"{Math.Abs(total - last)}");
        last = total;
    }
}
