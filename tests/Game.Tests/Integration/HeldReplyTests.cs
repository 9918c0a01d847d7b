namespace Hushery.Game.Tests.Integration;

/// <summary>The fixture's own promise: a reply that a test holds back costs the game's time, and nothing else waits for it.</summary>
public class HeldReplyTests
{
    [Fact]
    public void TimePassesBesideAHeldReply()
    {
        const string Call = "/api_getBookInfo";
        using var client = new RunningClient();
        client.SeesTheEnd();
        var release = client.Hold(Call);
        GameHttpNet.Instance.GetBookDetailInfo(1, _ => { });

        var before = Hushery.Engine.Time.RealTime;
        client.Pass(8);
        Assert.InRange(Hushery.Engine.Time.RealTime - before, 8, 9);
        Assert.Equal(1, client.RequestsFor(Call));
        release();
        client.LetAnswersCome();
    }
}
