namespace Hushery.LocalServices;

/// <summary>All that is for sale. Cards, store prices and the game server's lists come from here, so they can't disagree.</summary>
internal sealed class ProductCatalogue(ServiceContext services) : ServiceArea(services)
{
    public const string File = "shop.json";

    internal IReadOnlyList<Product> Products { get; private set; } = [];

    internal override void Start()
    {
        var ids = new HashSet<string>();
        Products = Services.Files.ReadList<Product>(File, "products", product => product.IsSound && ids.Add(product.Id));
    }

    internal Product? Find(string? id) => Products.FirstOrDefault(product => product.Id == id);

    internal IEnumerable<Product> OfKind(ProductKind kind) => Products.Where(product => product.Kind == kind);
}
