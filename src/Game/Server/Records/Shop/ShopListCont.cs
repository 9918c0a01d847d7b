/// <summary>What the shop sells.</summary>
public class ShopListCont
{
    public List<ShopItemInfo>? diamond_list;
    public List<ShopItemInfo>? key_list;
    public List<ShopItemInfo>? package_list;

    /// <summary>The first item that the store sells under this id.</summary>
    public ShopItemInfo? GetTypeByProduct_id(string? id) => string.IsNullOrEmpty(id)
        ? null
        : new[] { diamond_list, key_list, package_list }.SelectMany(items => items ?? []).FirstOrDefault(item => item?.product_id == id);
}

public class ShopItemInfo
{
    public int id;
    public int type;

    /// <summary>A decimal number.</summary>
    public string? price;
    public int key_count;
    public int diamond_count;
    public int total_count;

    /// <summary>The store's id, an integer.</summary>
    public string? product_id;
    public string? product_name;
    public string? discount_desc;
    public int icon_id;
    public int status;
    public int create_time;
    public int update_time;
    public int af_code;
    public int is_recommend;

    /// <summary>The bonus in percent.</summary>
    public int ratio;
    public int rebate_key;
    public int rebate_diamond;
}
