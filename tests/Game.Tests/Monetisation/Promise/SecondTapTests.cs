using Hushery.DeviceServices;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Monetisation.Promise;

/// <summary>A purchase is begun while the same one is open, because an answer takes longer than any patience.</summary>
public sealed class SecondTapTests : PromiseTest
{
    private const string HeldCheck = "/pay/gateway/trade/app/is_subscription_available";

    [Theory]
    [InlineData(Gift, Create)]
    [InlineData(Gift, Sell)]
    [InlineData(Gift, Finish)]
    [InlineData(Pack, Sell)]
    [InlineData(Pack, Notify)]
    [InlineData(Pass, HeldCheck)]
    [InlineData(Pass, NotifyPass)]
    public void OneIsSoldHoweverLongAnAnswerTakes(string product, string slow)
    {
        var release = Client.Hold(slow);
        var isBeforeTheSheet = slow is Create or HeldCheck;
        if (isBeforeTheSheet)
            Order(product);
        else
            Buy(product);
        Client.Pass(9);
        Assert.True(RunningClient.IsMasked);

        Order(product);
        Client.Pass(1);
        release();
        if (isBeforeTheSheet)
            Client.PressOnSheet("Buy");
        Client.Pass(1);
        Assert.False(SystemSheet.IsUp);
        ThePromiseHolds(sales: 1);
    }
}
