/*
 * Holds back one answer, leaves a payment pending or lets the gateway fail, and then asks for a
 * purchase again. In each case the second request must bring up no further sheet, and
 * ThePromiseHolds must find one sale. The cases differ in where the first purchase is stuck:
 * before the sheet, at the store or at the claim.
 */
using Hushery.DeviceServices;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Monetisation.Promise;

/// <summary>A purchase is begun while the same one is open, because an answer takes longer than any patience.</summary>
public sealed class SecondTapTests : PromiseTest
{
    private const string PassForOne = "2101", Pending = "Your payment is still pending.";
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
        // These two answers are needed before the sheet can appear, so Buy would wait for it in
        // vain. The sheet is confirmed only after the release.
        var isBeforeTheSheet = slow is Create or HeldCheck;
        if (isBeforeTheSheet)
            Order(product);
        else
            Buy(product);
        Client.Pass(9);
        Assert.True(RunningClient.IsMasked);

        // The second tap, made while the first purchase still masks the screen.
        Order(product);
        Client.Pass(1);
        release();
        if (isBeforeTheSheet)
            Client.PressOnSheet("Buy");
        Client.Pass(1);
        Assert.False(SystemSheet.IsUp);
        ThePromiseHolds(sales: 1);
    }

    [Theory]
    [InlineData(Pass, Pass)]
    [InlineData(Pass, PassForOne)]
    [InlineData(Pack, Pack)]
    public void WhatIsStillToBePaidIsNotSoldAgain(string product, string next)
    {
        Order(product);
        Client.PressOnSheet("Pay later");
        Client.Sees(Pending);
        Client.Pass(5);
        Order(next);
        Client.Sees(Pending);
        Assert.False(SystemSheet.IsUp);

        // Long enough for the pending payment to go through, after which it must be credited like
        // any other.
        ThePromiseHolds(sales: 1, afterSeconds: 110);
    }

    [Theory]
    [InlineData(Pass)]
    [InlineData(PassForOne)]
    public void APassThatTheGatewayHasMissedIsCommittedAndNotSoldAgain(string next)
    {
        // Stands until it is taken away, so repeated claims fail as well. The pass is then sold
        // but not booked when the next one is asked for.
        Client.Services.PrepareStanding(NotifyPass, Down);
        Buy(Pass);
        Client.Sees("errorCode=120308");
        Client.Press("OK");
        Client.Services.TakeAway(NotifyPass);

        Order(next);
        Client.Pass(3);
        Assert.False(SystemSheet.IsUp);
        ThePromiseHolds(sales: 1);
    }
}
