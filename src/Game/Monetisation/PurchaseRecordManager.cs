using Framework;
using Hushery.Engine;

/// <summary>Orders that the store has taken and the server has not yet confirmed.</summary>
[HotPatchable]
public class PurchaseRecordManager : CSingleton<PurchaseRecordManager>;
