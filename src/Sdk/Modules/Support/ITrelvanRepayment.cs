using Hushery.Engine;

namespace Trelvan.SDK.Modules.Support;

/// <summary>Through this the support desk lists products and buys one. Call it on the main thread.</summary>
public interface ITrelvanRepayment
{
    /// <summary>Sets the store up, once; every call replaces the listener.</summary>
    void Initialize(HostActivity? activity, ITrelvanRepaymentListener? listener);

    void SetRepaymentCompatProxy(object? proxy);

    void Repay(TrelvanProduct item);

    /// <summary>Answers once, in a later frame.</summary>
    void QueryProducts(ITrelvanProductQueryListener? listener);

    /// <summary>True when the result was meant for the store.</summary>
    bool OnActivityResult(int requestCode, int resultCode, object? data);

    void Destroy();
}
