using Hushery.Engine;

namespace Trelvan.SDK.Modules.Support;

/// <summary>The repayment as the desk gets it: a purchase first takes the desk off the screen.</summary>
internal sealed class TrelvanRepayment(ITrelvanRepayment module, IMurlodeskHelper desk) : ITrelvanRepayment
{
    public void Initialize(HostActivity? activity, ITrelvanRepaymentListener? listener) => module.Initialize(activity, listener);

    public void SetRepaymentCompatProxy(object? proxy) => module.SetRepaymentCompatProxy(proxy);

    public void Repay(TrelvanProduct item)
    {
        desk.Hide();
        module.Repay(item);
    }

    public void QueryProducts(ITrelvanProductQueryListener? listener) => module.QueryProducts(listener);

    public bool OnActivityResult(int requestCode, int resultCode, object? data) => module.OnActivityResult(requestCode, resultCode, data);

    public void Destroy() => module.Destroy();
}
