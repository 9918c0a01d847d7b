/*
 * Covers two further ways for a payment result to reach the game: the Alipay and Wechat listeners,
 * and the mock purchase dialog. The listeners are answered through the native bridge and must call
 * back on the test's own thread during Settle. The dialog is copied from its resource and its
 * buttons are invoked directly.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Sdk.Tests.Payment;

public class ChannelTests : PaymentTest
{
    [Fact]
    public void AGeneralPaymentsResultReachesTheMainThread()
    {
        var mainThread = Environment.CurrentManagedThreadId;
        AlipayHelperAndroid.Configuration = WechatPayHelperAndroid.Configuration = Configuration;
        NativeBridge.Answer(new AlipayHelperAndroid.TrelvanPayResultListener(Hear), "onPayFinish", NativeError.None, new NativeResult());
        // An error with a cause prints as code and cause, 5-6. The null result still reaches the
        // callback as an object, whose three values print empty.
        NativeBridge.Answer(new WechatPayHelperAndroid.TrelvanPayResultListener(Hear), "onPayFinish", new NativeError("5", cause: new("6")), null);
        Settle();

        Assert.Equal(["True 0 9000/paid/memo", "True 5-6 //"], Heard);

        void Hear(Trelvan.SDK.Foundation.TrelvanError error, TrelvanPayResult result) =>
            Heard.Add($"{Environment.CurrentManagedThreadId == mainThread} {error} {result.ResultStatus}/{result.Result}/{result.Memo}");
    }

    [Theory]
    [InlineData("PurchaseDialog.OK", "ok False")]
    [InlineData("Cancel", "cancel False")]
    public void TheMockDialogHidesBeforeItAnswers(string button, string heard)
    {
        var root = SceneObject.Copy(Resources.Load<SceneObject>("TrelvanSDK/MockPurchaseDialog")!, null);
        // After these frames the copy is inactive, so it is Show that makes it visible.
        Settle();
        Assert.False(root.ActiveSelf);

        // Each callback notes ActiveSelf at the moment it runs, so False proves that the dialog
        // was hidden first.
        root.Get<TrelvanMockPurchaseDialog>()!.Show("Keys", "$1", () => Heard.Add("ok " + root.ActiveSelf), () => Heard.Add("cancel " + root.ActiveSelf));
        Assert.Equal((true, "Keys", "$1"), (root.ActiveSelf, root.FindBelow("ProductName")!.Get<Label>()!.Text, root.FindBelow("Price")!.Get<Label>()!.Text));
        root.FindBelow(button)!.Get<Button>()!.Clicked.Invoke();
        Assert.Equal([heard], Heard);
    }

    /// <summary>
    /// The listener can reach this private type only by the names of its getters, so these must
    /// stay as they are.
    /// </summary>
    private sealed class NativeResult
    {
        public string GetMemo() => "memo";

        public string GetResultStatus() => "9000";

        public string GetResult() => "paid";
    }
}
