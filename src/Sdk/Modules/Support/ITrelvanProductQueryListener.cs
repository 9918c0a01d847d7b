using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Support;

public interface ITrelvanProductQueryListener
{
    /// <param name="hasUnfinishedOrder">The store still holds a purchase of one of the products.</param>
    void OnQueried(TrelvanError error, bool hasUnfinishedOrder, IReadOnlyList<TrelvanProduct> products);
}
