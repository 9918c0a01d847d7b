using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.Rating;

namespace Hushery.Sdk.Tests.Services;

public sealed class RatingTests : IDisposable
{
    private readonly Player player = new();

    public RatingTests() => player.Initialize();

    private IEnumerable<RecordedRequest> Lookups => player.Services.Requests.Where(request => request.Path.StartsWith("/appdist/"));

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(null, "310105", 0)]
    [InlineData(0, "disabled", 0)]
    [InlineData(2, "minimized", 1)]
    [InlineData(3, "standard", 1)]
    public void TheModeChoosesTheFlow(int? mode, string heard, int lookups)
    {
        Device.Language = SystemLanguage.Japanese;
        var rating = new TrelvanAppRating(mode == null ? null : new((TrelvanAppRatingMode)mode), null, null);
        Assert.Equal([heard], ReviewListener.Ask(player, rating).Heard);
        Assert.Equal(Enumerable.Repeat("Japanese", lookups), Lookups.Select(request => request.Header("Accept-Language")));
    }

    [Fact]
    public void WithoutAHostTheLookupFails()
    {
        player.Settings.DistributionHost = "";
        Assert.Equal(["310101"], ReviewListener.Ask(player, player.Sdk.GetPreparedAppRating()).Heard);
    }

    [Fact]
    public void FeedbackNeedsAnAccountAndIsKeptOnceThoughItsReplyIsLost()
    {
        var rating = ReviewListener.Ask(player, player.Sdk.GetPreparedAppRating()).Standard!;
        var feedback = new TrelvanAppRatingFeedback(0, "1", "Too dark");
        Assert.Throws<ArgumentException>(() => rating.Feedback(feedback, null));

        player.LogIn();
        player.Services.Prepare("/report_center/report_info/score/do", PreparedReply.CutBody);
        string? code = null;
        rating.Feedback(feedback, error => code = error.GetCode());
        player.Until(() => code != null);

        Assert.Equal("0", code);
        Assert.Equal([(player.Session!.GetTrelvanId(), 0, "Too dark")], player.Services.Area<RatingArea>().Feedback);
    }
}
