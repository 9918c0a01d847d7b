using Framework;

/// <summary>Orders that the store has taken and the server has not yet confirmed.</summary>
public class PurchaseRecordManager : CSingleton<PurchaseRecordManager>;
