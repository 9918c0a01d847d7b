/// <summary>What the replies of "api_adReward" mean to the player.</summary>
internal static class AdReward
{
    private const int Claimed = 202, Failed = 208;
    private const int ClaimedText = 135;

    /// <param name="viewKind">As analytics count the video.</param>
    public static void Take(string reply, int viewKind)
    {
        AudioManager.Instance.PlayTones(AudioTones.RewardWin);
        UserDataManager.Instance.adsRewardResultInfo = Replies.Read<GetAdsRewardResultInfo>(reply);
        TalkingDataManager.Instance.WatchTheAds(viewKind);
    }

    public static void TellRefusal(int code)
    {
        if (code is Claimed or Failed)
            AudioManager.Instance.PlayTones(AudioTones.LoseFail);
        if (code == Claimed)
            UITipsMgr.Toast(ClaimedText);
    }
}
