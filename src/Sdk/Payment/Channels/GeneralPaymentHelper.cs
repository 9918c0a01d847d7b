using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>A payment channel that passes no store. Its native helper starts the payment; the result comes back through here.</summary>
/// <typeparam name="TChannel">Gives each channel a configuration of its own.</typeparam>
public abstract class GeneralPaymentHelper<TChannel> where TChannel : GeneralPaymentHelper<TChannel>
{
    private static readonly ProcessWide<TrelvanConfiguration?> configuration = new(() => null);

    /// <summary>Must be set before a result can arrive.</summary>
    public static TrelvanConfiguration? Configuration { get => configuration.Value; set => configuration.Value = value; }

    /// <summary>Hears one payment, on a native thread.</summary>
    public sealed class TrelvanPayResultListener(PayResultDelegate? done) : NativeProxy("com.trelvan.wrapper.sdk.general_payment.TrelvanPayResultListener")
    {
        public override object? Receive(string operation, object?[] arguments)
        {
            if (operation != "onPayFinish") return null;
            var native = arguments[1] as NativeHandle;
            var result = new TrelvanPayResult
            {
                Memo = native?.Call<string>("getMemo"),
                ResultStatus = native?.Call<string>("getResultStatus"),
                Result = native?.Call<string>("getResult"),
            };
            var host = Configuration?.MainThreadHost ?? throw new InvalidOperationException($"{typeof(TChannel).Name} has no configuration.");
            host.AddRunnable(() => done?.Invoke(ErrorHelper.Map((NativeHandle)arguments[0]!), result));
            return null;
        }
    }
}

public sealed class AlipayHelperAndroid : GeneralPaymentHelper<AlipayHelperAndroid>;

public sealed class WechatPayHelperAndroid : GeneralPaymentHelper<WechatPayHelperAndroid>;
