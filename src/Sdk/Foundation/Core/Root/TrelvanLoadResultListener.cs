/*
 * Tells the game how a product load went, with null products where there is no store.
 */
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Payment;

namespace Trelvan.SDK.Core;

public interface TrelvanLoadResultListener
{
    void OnProductsInitialLoadingFailed(TrelvanError error);

    void OnProductsLoaded(List<TrelvanGameItem>? products);
}
