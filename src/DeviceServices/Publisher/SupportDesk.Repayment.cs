using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;
using Trelvan.SDK.Modules.Support;

namespace Hushery.DeviceServices;

// "Pay again": the list of products, and the way to the store and back.
internal sealed partial class SupportDesk : ITrelvanRepaymentListener
{
    private ITrelvanRepayment? repayment;
    private SheetPage? products;
    private string draft = "";

    // Only a desk that left for a purchase comes back: one that the player has closed stays closed when an old order ends.
    private bool isAway;

    public void RegisterRepayment(ITrelvanRepayment module) => repayment = module;

    public void Hide(HostActivity? activity)
    {
        isAway = sheet is { IsOpen: true };
        sheet?.Close();
    }

    public void Show(HostActivity? activity)
    {
        if (isAway && sheet is not { IsOpen: true })
            sheet = SystemSheet.Show(products!);
    }

    public void OnTransactionPurchasePurchasing(TrelvanError error, TrelvanProduct? item)
    {
    }

    // Also the answer to a purchase that is still to be paid.
    public void OnTransactionPurchaseFinished(TrelvanError error, TrelvanProduct? item) => ComeBack("Thank you. Your order is placed.");

    public void OnGatewayFailed(TrelvanError error, TrelvanProduct? item) => ComeBack("You have paid. The payment will be passed on by itself.");

    public void OnRepaymentFailed(TrelvanError error, TrelvanProduct? item) => ComeBack($"The payment could not begin ({error.GetCode()}).");

    public void OnTransactionPurchaseFailed(TrelvanError error, TrelvanProduct? item) =>
        ComeBack(error.GetCode() == PaymentErrors.RepaymentCanceled ? "Cancelled. Nothing was paid." : $"The payment did not go through ({error.GetCode()}).");

    // Some final answers come without a call of Show.
    private void ComeBack(string outcome)
    {
        if (!isAway)
            return;
        Show(null);
        isAway = false;
        sheet!.Change(page => page with { Message = outcome });
    }

    private void ListProducts(SheetHandle thread)
    {
        thread.Change(page => page with { IsBusy = true, Message = "" });
        repayment!.QueryProducts(new ProductQuery((hasUnfinishedOrder, all) =>
        {
            if (!thread.IsOpen)
                return;
            draft = thread.TextOf(Field);
            thread.Close();
            products = Blank with
            {
                Title = "Pay again",
                Text = all.Count == 0 ? "There is nothing to pay again." : "",
                Rows = [.. all.Select(product => new SheetRow(product.Price ?? "", "Product " + product.Id, new("Pay", _ => repayment.Repay(product)) { KeepsPage = true }))],
                SmallActions = [new("Back to messages", _ => ShowThread())],
            };
            sheet = SystemSheet.Show(products with { Message = hasUnfinishedOrder ? "An earlier payment is still on its way." : "" });
        }));
    }

    private sealed class ProductQuery(Action<bool, IReadOnlyList<TrelvanProduct>> queried) : ITrelvanProductQueryListener
    {
        public void OnQueried(TrelvanError error, bool hasUnfinishedOrder, IReadOnlyList<TrelvanProduct> products) => queried(hasUnfinishedOrder, products);
    }
}
