/*
 * Lets a tester end a mock payment by hand. Show fills in the item and wires the two buttons; both
 * go through End, which runs the chosen callback and then hides the panel along with its parent.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Trelvan.SDK.Modules.Mock;

/// <summary>The developer panel on which a tester chooses how a payment ends.</summary>
public sealed class TrelvanMockPaymentBehaviour : ModuleMockBehaviour
{
    public void Show(TrelvanGameItem item, Action? startingFinished, Action? shouldMakeRecurringPayments, Action? finished,
        Action? failedForPlatform, Action? failedForGateway, Action? failedForCancel)
    {
        Show();
        Parts.Find<Label>("ItemInfo")?.Text =
            $"商品：{item.GetTitle()}( ID : {item.GetId()})          商品价格：{item.GetPurchase().GetPlatformCurrencyPrice()}";

        // In the order of the list's entries.
        Action?[] outcomes = [finished, failedForPlatform, failedForGateway, startingFinished, shouldMakeRecurringPayments];
        // The entry's index picks the outcome: 0 runs finished, 3 startingFinished. An index past
        // the five outcomes gives null, so the panel just closes, and a missing list counts as
        // index 0.
        var scenarios = Parts.Find<DropDown>("MockSences");
        Parts.Wire("PayItem", () => End(outcomes.ElementAtOrDefault(scenarios?.Index ?? 0)));
        Parts.Wire("Close", () => End(failedForCancel));
    }

    public void Dismiss() => Parts.SetActiveWithParent(false);

    private void End(Action? outcome)
    {
        GameCall.Run(() => outcome?.Invoke());
        Dismiss();
    }
}
