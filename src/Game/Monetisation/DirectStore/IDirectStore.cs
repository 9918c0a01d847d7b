/// <summary>The platform's store on the direct road. It answers with messages to objects of the scene.</summary>
public interface IDirectStore
{
    /// <summary>Ends with one "OnPayOK" or "OnPayFail" to <see cref="GoogleSdkListener.ObjectName"/>.</summary>
    /// <param name="payload">Stays with the sale.</param>
    void Buy(string productId, string payload);

    /// <summary>
    /// Sends "TransactionRestored" to <see cref="PurchaseManager.ObjectName"/> for each sale that the game server has not ended. The game
    /// asks once after a login, so a store that can't be reached then has to be asked again here.
    /// </summary>
    void ListUnfinished();
}
