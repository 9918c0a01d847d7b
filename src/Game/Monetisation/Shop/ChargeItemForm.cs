using System.Globalization;
using Hushery.Engine;

/// <summary>An older cell with made-up counts and prices. The shop doesn't use it.</summary>
[ScriptVisible]
public class ChargeItemForm : Component
{
    private const float StartX = 700;

    [Setting(Required = true)] public Image ItemBg = null!;
    [Setting(Required = true)] public Image ItemIcon = null!;
    [Setting(Required = true)] public Label NumText = null!;
    [Setting(Required = true)] public Label PriceText = null!;

    /// <summary>Seconds that the slide takes for each place in the list.</summary>
    [Setting] public float times = 0.2f;

    public int Index { get; private set; }

    /// <summary>The cell's place in its list.</summary>
    public int Nubers { get; private set; }

    /// <param name="vType">1 keys, 2 diamonds.</param>
    public void InitInfo(int vType, int vIndex)
    {
        MoveOut();
        Index = vIndex;
        var goods = vType switch { Storefront.Diamonds => "dimon", Storefront.Keys => "key", _ => null };
        (ItemBg.Sprite, ItemIcon.Sprite) = goods == null ? (null, null) : (Storefront.Picture("bg_iap_" + goods), Storefront.Picture(goods + vIndex));
        ItemIcon.SetNativeSize();
        NumText.Text = $"X {vIndex * 5}";
        PriceText.Text = string.Create(CultureInfo.InvariantCulture, $"${vIndex * 0.99m:0.##}");
        Slide();
    }

    public void GetNubers(int value)
    {
        Nubers = value;
        Slide();
    }

    protected override void OnEnable() => MoveOut();

    private void MoveOut() => ItemBg.Transform.LocalPosition = ItemBg.Transform.LocalPosition with { X = StartX };

    private void Slide()
    {
        Tweens.Kill(ItemBg.Transform);
        ItemBg.Transform.TweenLocalPosition(ItemBg.Transform.LocalPosition with { X = 0 }, times * (Nubers + 1));
    }
}
