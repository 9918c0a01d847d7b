/*
 * Holds the subscriptions and the one-time products last saved, as two separate lists in one
 * shared instance. IAPItemsLoadingManager saves both lists when cards arrive and again after
 * pricing, and reads them back when the first attempt of a load fails.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>The products last known. It outlives accounts and modules; an empty list never replaces a filled one.</summary>
public sealed class IAPItemsCacheManager
{
    private const string Tag = "IAPItemsCacheManager";

    private static readonly ProcessWide<IAPItemsCacheManager> instance = new(() => new IAPItemsCacheManager());

    private List<TrelvanGameItem>? gameInAppItems, gameSubsItems;

    public static IAPItemsCacheManager SharedInstance() => instance.Value;

    public List<TrelvanGameItem>? LoadGameItems() => Filled(gameInAppItems, "load gameInAppItems");

    public List<TrelvanGameItem>? LoadGameSubsItems() => Filled(gameSubsItems, "load gameSubsItems");

    /// <summary>
    /// Builds a new list with subscriptions first, empty when nothing was saved; the items in it
    /// are the cached objects themselves.
    /// </summary>
    public List<TrelvanGameItem> LoadAllGameItems() => [.. gameSubsItems ?? [], .. gameInAppItems ?? []];

    /// <summary>
    /// Filled gives null for a null or empty list, and the fallback then keeps the list already
    /// held.
    /// </summary>
    public void SaveGameItems(List<TrelvanGameItem>? items) => gameInAppItems = Filled(items, "save gameInAppItems") ?? gameInAppItems;

    public void SaveGameSubsItems(List<TrelvanGameItem>? items) => gameSubsItems = Filled(items, "save gameSubsItems") ?? gameSubsItems;

    private static List<TrelvanGameItem>? Filled(List<TrelvanGameItem>? items, string action)
    {
        if (items is { Count: > 0 }) return items;
        UniformLogger.Info(Tag, action + " warning:list of item is null");
        return null;
    }
}
