/*
 * Builds the areas of one server, which ServiceContext then queues and indexes by type. In the
 * order of this list it defines their tables, registers their routes and, when a request first
 * needs them, runs each Start.
 */
namespace Hushery.LocalServices;

/// <summary>
/// An area must stand here once: a second of the same type makes ToDictionary throw, and
/// Area&lt;T&gt;() throws for one that is missing. That index is filled only after Create returns,
/// hence the rule about constructors. Order still counts where two paths ending in "*" overlap, as
/// the one registered first answers.
/// </summary>
internal static class AreaList
{
    /// <summary>Every area. One may use any other, in whatever order they stand, but not yet in its constructor.</summary>
    public static ServiceArea[] Create(ServiceContext services) =>
    [
        // The publisher
        new KeyArea(services),
        new ConfigurationArea(services),
        new StreamArea(services),
        new IncidentArea(services),
        new RealNameArea(services),
        new AccountArea(services),
        new PolicyArea(services),
        new RatingArea(services),
        new PushArea(services),
        new SupportArea(services),
        new SignInArea(services),

        // Players
        new PlayerArea(services),
        new SessionArea(services),
        new MoveArea(services),
        new Wallet(services),
        new Props(services),
        new Deeds(services),

        // Books
        new CatalogueArea(services),
        new ReadingArea(services),
        new ChoiceArea(services),
        new HomeArea(services),

        // Community
        new LiveCommentArea(services),
        new CommentArea(services),
        new ReactionArea(services),
        new CommunitySeeds(services),
        new ChatArea(services),

        // Rewards
        new TaskArea(services),
        new WheelArea(services),
        new FreeKeyArea(services),

        // Marketing
        new ChapterBonusArea(services),
        new PointArea(services),
        new InvitationArea(services),

        // The test store
        new StoreLedger(services),
        new ReceiptSigner(services),

        // Payments
        new ProductCatalogue(services),
        new OrderBook(services),
        new HubArea(services),
        new GatewayArea(services),
        new OrderArea(services),
        new ShopArea(services),
        new FreeAwardArea(services),
        new LadderArea(services),
    ];
}
