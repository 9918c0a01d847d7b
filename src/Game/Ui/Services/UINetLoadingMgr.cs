using Framework;
using Hushery.Engine;

/// <summary>Covers the screen while the server or a payment is awaited.</summary>
[HotPatchable]
public class UINetLoadingMgr : CMonoSingleton<UINetLoadingMgr>
{
    public void Show() { }

    public void Close() { }
}
