using Hushery.Engine;
using Newtonsoft.Json.Linq;

// Events that count once for a player. The game server keeps their indices; a pack's index is its "af_code".
public partial class AppsFlyerManager
{
    private const int FirstPurchase = 8, FirstBookType = 12, FirstFavourite = 13;

    /// <summary>The indices as the server sent them last, with commas between. Until then every event counts as the first.</summary>
    public string FirstString = "";

    public void FIRST_PRUCHASE() => ReportOnce(FirstPurchase, nameof(FIRST_PRUCHASE));

    public void FIRST_SELECT_OFFICIAL_BOOK_TYPE() => ReportOnce(FirstBookType, nameof(FIRST_SELECT_OFFICIAL_BOOK_TYPE));

    public void FIRST_FAVORITE_OFFICIAL_BOOK() => ReportOnce(FirstFavourite, nameof(FIRST_FAVORITE_OFFICIAL_BOOK));

    public void FIRST_BUY(int afcode, string? price)
    {
        if (afcode > 0)
            ReportOnce(afcode, $"FIRST_{price}_PRUCHASE");
    }

    public void GetFirstActionLog() => GameHttpNet.Instance.GetFirstActionLog(reply => TakeList("----GetFirstActionLog---->", reply));

    public void SaveFirstActionLog(int index) => GameHttpNet.Instance.SaveFirstActionLog(index, reply => TakeList("----SaveFirstActionLog---->", reply));

    public bool GetFirstStringByIndex(int index) => FirstString.Split(',').Any(piece => int.TryParse(piece, out var listed) && listed == index);

    private void ReportOnce(int index, string name)
    {
        if (GetFirstStringByIndex(index))
            return;
        Report(name);
        SaveFirstActionLog(index);
    }

    private void TakeList(string logLabel, object? reply)
    {
        Log.Info(logLabel + reply);
        if (reply is not "error")
            Replies.OnSuccess(text => FirstString = JToken.Parse(text).SelectToken("data.action_list")?.ToString() ?? "")(reply);
    }
}
