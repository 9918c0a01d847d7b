/// <summary>The texts that wait for the banner, and what the manager's timer does.</summary>
public partial class UserDataManager
{
    private const int FromGameMaster = 1, MostRepeats = 100, TicksBetweenHeartbeats = 60;

    /// <summary>The banner shows these before the others.</summary>
    public Queue<string?> GMBroadcastQueue = new();
    public Queue<string?> BroadcastQueue = new();
    public List<LoopBroadcastItemInfo?> LoopBroadcastList = [];

    private int mBroadcastIdIndex = 1;
    private int mHBTimesCount;

    public void AddGMBroadcast(string? text) => GMBroadcastQueue.Enqueue(text);

    public void AddBroadcast(string? text) => BroadcastQueue.Enqueue(text);

    public void AddLoopBroadcast(LoopBroadcastItemInfo? item) => LoopBroadcastList.Add(item);

    /// <summary>
    /// Raised before it is returned, so the first id is 2.
    /// </summary>
    public int GetBroadcastId() => ++mBroadcastIdIndex;

    /// <summary>Takes a pushed message.</summary>
    /// <param name="info">A JSON object that may hold "type", "times", "color" and "name".</param>
    public void OnReceiveBroadcast(string? info, string? text)
    {
        // Without facts the given text is dropped, and an empty one is queued as type 0.
        if (JsonHelper.JsonToObject<Dictionary<string, string>>(info) is not { } facts)
        {
            Announce(0, "");
            return;
        }

        var type = Number(facts.GetValueOrDefault("type", "0"));
        var times = Number(facts.GetValueOrDefault("times", "1"));
        // Done before the name is looked at, so the colour reaches scripts and banner alike.
        if (facts.TryGetValue("color", out var color))
            text = $"<color='#{color}'>{text}</color>";

        // Of 250 times 100 are kept; with 0 or fewer a game master's text isn't queued at all.
        if (facts.GetValueOrDefault("name") == "LuckyTurntable")
            Scripts.Tell("AddBroadcast", text);
        else
            Announce(type, text, Math.Min(times, MostRepeats));
    }

    public void OnTimeUpHandler(int sequence)
    {
        CheckBroadcast();
        CheckUserHeartBeat();
        CheckAdsIsInit();
    }

    /// <summary>Queues the looping broadcasts that are due, and drops those that are over.</summary>
    public void CheckBroadcast()
    {
        // Null entries are passed over and stay in the list.
        for (var i = 0; i < LoopBroadcastList.Count; i++)
        {
            if (LoopBroadcastList[i] is not { } item)
                continue;

            // An item is still shown at the very moment of its end. With a gap of 60 and a last
            // showing at 1000 it is due from 1060; the sum is made as a long, so it can't overflow
            // an int.
            var now = GameDataMgr.Instance.GetCurrentUTCTime();
            if (now > item.end)
            {
                // The next item moves into the freed place. Stepping back makes the loop look at
                // that index again instead of skipping it.
                LoopBroadcastList.RemoveAt(i--);
            }
            else if (now >= item.begin && now >= (long)item.curShowTime + item.gap)
            {
                Announce(item.type, item.msg);
                // Counts from now, so turns that were missed aren't made up for.
                item.curShowTime = now;
            }
        }
    }

    public void CheckUserHeartBeat()
    {
        // The order matters: ticks without a player or during a sign-in don't raise the count, but
        // don't clear it either. 60 counted ticks pass, and the 61st sends.
        if (userInfo == null || SigningIn || ++mHBTimesCount <= TicksBetweenHeartbeats)
            return;

        mHBTimesCount = 0;
        GameHttpNet.Instance.SetUserHeartBeat(null);
    }

    public void CheckAdsIsInit() => SdkMgr.Instance.CheckAdsIsInit();

    /// <summary>Only the game master's texts are repeated.</summary>
    private void Announce(int type, string? text, int times = 1)
    {
        if (type == FromGameMaster)
        {
            for (var i = 0; i < times; i++)
                AddGMBroadcast(text);
        }
        else
        {
            AddBroadcast(text);
        }

        // Comes after the queueing, so that the text is already there when the banner is called.
        UIAlertMgr.Instance.BroadcastShow();
    }
}
