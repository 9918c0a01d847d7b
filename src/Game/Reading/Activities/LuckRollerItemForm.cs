/*
 * Shows one wheel prize: Init keeps the record, writes its name and chooses the icon by kind and
 * amount.
 */
using Hushery.Engine;

/// <summary>One prize of the lucky wheel. Its picture grows with the amount.</summary>
[ScriptVisible]
public class LuckRollerItemForm : Component
{
    private const int Keys = 1, Diamonds = 2, Clovers = 3;

    [Setting(Required = true)] public Label DescText = null!;
    [Setting(Required = true)] public Image AwardIcon = null!;

    public TicketItemInfo? mItemInfo { get; private set; }

    public void Init(TicketItemInfo vItemInfo)
    {
        mItemInfo = vItemInfo;
        DescText.Text = vItemInfo.pname ?? "";
        // Arms are tried from the top, so each bound begins where the last ended: 2 keys give
        // picture 1, 3 give 8, 4 to 30 give 9, more give 2. An unknown kind gives null, which
        // hides the icon.
        int? picture = (vItemInfo.price_type, vItemInfo.price_count) switch
        {
            (Keys, <= 2) => 1,
            (Keys, 3) => 8,
            (Keys, <= 30) => 9,
            (Keys, _) => 2,
            (Diamonds, <= 10) => 3,
            (Diamonds, <= 60) => 4,
            (Diamonds, <= 100) => 5,
            (Diamonds, _) => 6,
            (Clovers, _) => 7,
            _ => null,
        };
        AwardIcon.SceneObject.ActiveSelf = picture != null;
        if (picture != null)
            AwardIcon.Sprite = ResourceManager.Instance.GetUISprite($"LuckRollerForm/bg_icona_0{picture}");
    }
}
