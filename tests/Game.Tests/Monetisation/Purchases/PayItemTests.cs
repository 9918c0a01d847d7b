/*
 * Starts purchases that end without a sale and checks that neither the mask nor the store's sheet
 * is left behind. Begin brings the client through its start and is called by each case, not by the
 * constructor, because one case must first remove the store.
 */
using Helpers;
using Hushery.DeviceServices;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Monetisation.Purchases;

/// <summary>Purchases that don't come about give the screen back.</summary>
public sealed class PayItemTests : IDisposable
{
    private readonly RunningClient client = new();

    private static TrelvanSDKManager Sdk => TrelvanSDKManager.Instance;

    public void Dispose() => client.Dispose();

    [Fact]
    public void ASecondTapIsRefusedAndOneCancelEndsBoth()
    {
        Begin();
        Sdk.PayItem("1001");
        Sdk.PayItem("1001");
        client.SeesSheet();
        Assert.True(RunningClient.IsMasked);
        // One press has to be enough: a sheet or mask left by the second tap would show in the
        // check below.
        client.PressOnSheet("Cancel");
        client.LetAnswersCome();

        Assert.Equal((false, false), (RunningClient.IsMasked, SystemSheet.IsUp));
    }

    [Fact]
    public void WithoutAStoreThereIsNoPriceAndAToastSaysSo()
    {
        // Must come before Begin, so that the client already starts without a store.
        DeviceStandIns.Install(null);
        Begin();
        Sdk.PayItem("1001");

        // The product list counts as present even without a store; only the price is empty.
        Assert.Equal((true, "", false), (Sdk.HasProductList(), Sdk.GetItemPrice("1001"), RunningClient.IsMasked));
        Assert.Contains(CTextManager.Instance.GetText(300), RunningClient.Text);
    }

    [Fact]
    public void AHeldSubscriptionThatIsNotOnTheListSellsNothing()
    {
        Begin();
        _ = new LastingWait { Product = "20000001" };
        PaymentHelper.OnTrelvanSubscriptionShouldMakeRecurringPaymentsInstead(null);
        client.LetAnswersCome();

        Assert.Equal((false, false), (RunningClient.IsMasked, SystemSheet.IsUp));
    }

    private void Begin()
    {
        client.SeesTheEnd();
        client.LetAnswersCome();
    }
}
