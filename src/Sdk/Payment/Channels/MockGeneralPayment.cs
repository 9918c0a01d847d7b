using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>What a payment without any store would be made with. No flow offers one so far.</summary>
public sealed class MockGeneralPayment(TrelvanConfiguration configuration, string trelvanId)
{
    public string TrelvanId => trelvanId;

    public GeneralPaymentGatewayService Gateway { get; } = new(configuration);

    public TrelvanMockPurchaseDialog? PurchaseDialog { get; private set; }

    public void SetPurchaseDialog(TrelvanMockPurchaseDialog? dialog) => PurchaseDialog = dialog;
}
