/*
 * Holds the offers screen together for one opening. OnOpen binds the labels and makes fresh data,
 * view and logic; the logic sends its requests from its constructor, and the replies come back
 * through ShowGift and the view's Show. Release ends the opening. OfertesLogic compares itself
 * with the property here to tell whether a reply still has a screen, so that property must be
 * cleared on closing.
 */
using System.Globalization;
using Hushery.Engine;

/// <summary>The offers screen: a gift pack, and the week's ladder of rewards. Its three parts live for one opening.</summary>
[ScriptVisible]
public class OfertesCtrl : BaseUIForm
{
    internal const string Page = "BG/ScrollView/Viewport/Content/BG/";

    [Child("BG")] public RectTransform BgRect = null!;

    /// <summary>The gift pack's panel.</summary>
    [Child(Page + "GifBg")] public SceneObject GifBg = null!;
    [Child(Page + "GifBg/DiamantImage/Text")] public Label GifDiamanText = null!;
    [Child(Page + "GifBg/KeyImage/Text")] public Label GifKeyText = null!;

    /// <summary>The old price.</summary>
    [Child(Page + "GifBg/DiscountPrice")] public Label DiscountPrice = null!;
    [Child(Page + "GifBg/Button")] public SceneObject Button = null!;
    [Child(Page + "GifBg/Button/Text")] public Label price = null!;

    private readonly Taps taps = new();

    public OfertesDB OfertesDB { get; private set; } = new();

    /// <summary>Null while the form is closed.</summary>
    public OfertesLogic? OfertesLogic { get; private set; }

    /// <inheritdoc cref="OfertesLogic"/>
    public OfertesView? OfertesView { get; private set; }

    public override void OnOpen()
    {
        base.OnOpen();
        Children.Find(this);
        // Stays hidden until a reply names a pack with a readable price and ShowGift turns it on.
        GifBg.ActiveSelf = false;
        (OfertesDB, OfertesView, OfertesLogic) = (new(), new(this), new(this));
        taps.Add(Button, OfertesLogic.Buy);
    }

    /// <summary>
    /// Asks for the ladder only; the gift pack is loaded by the logic's constructor and after a
    /// purchase.
    /// </summary>
    public override void OnAppear() => OfertesLogic?.GetADSInfo();

    public override void OnClose()
    {
        base.OnClose();
        Release();
    }

    internal void ShowGift(package gift, decimal now, decimal before)
    {
        GifBg.ActiveSelf = true;
        (GifDiamanText.Text, GifKeyText.Text) = ($"{gift.diamond_qty} Diamonds", $"{gift.bkey_qty} Keys");
        // The invariant culture keeps the point on every device: 4.5 becomes "$4.50".
        price.Text = string.Create(CultureInfo.InvariantCulture, $"${now:f2}");
        DiscountPrice.Text = string.Create(CultureInfo.InvariantCulture, $"$ {before:f2}");
        // An old price that could not be parsed arrives as 0, and its label is then hidden.
        DiscountPrice.SceneObject.ActiveSelf = before > 0;
    }

    protected override void OnDestroy()
    {
        Release();
        base.OnDestroy();
    }

    /// <summary>
    /// Reached from both OnClose and OnDestroy. The second call finds the view null and has nothing
    /// left to clear there.
    /// </summary>
    private void Release()
    {
        taps.Clear();
        OfertesView?.Clear();
        (OfertesLogic, OfertesView) = (null, null);
    }
}
