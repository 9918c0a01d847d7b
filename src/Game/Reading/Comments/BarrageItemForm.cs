/*
 * Takes a comment bubble through growing, rising and going back to the pool. Inite or sendBarrage
 * fills it, and Grow arms the check of its height; gameMoveFalse sets it rising, and OnUpdate
 * moves it until it has passed Top. A bubble can be filled again after that, so both ways of
 * filling clear its taps and Grow stops its old tweens.
 */
using System.Numerics;
using Hushery.Engine;
using UGUI;

/// <summary>A chapter comment as a bubble that grows in, rises, and opens the action sheet when tapped.</summary>
[ScriptVisible]
public class BarrageItemForm : Component
{
    private const float GrowSeconds = 0.5f, RisingSpeed = 0.015f, Top = 500;
    private const int BoxHeight = 80;

    [Setting(Required = true)] public Label BarrageTexte = null!;
    [Setting] public Image? TopFace;
    [Setting(Required = true)] public Image Bg = null!;
    [Setting(Required = true)] public RectTransform thisRect = null!;

    /// <summary>Interface units in one unit of the space in which the bubble rises.</summary>
    [Setting] public float spaceScale = 1;

    private readonly Taps taps = new();
    private SceneObject? barrageFalse;
    private commentlist? commentlist;
    /// <summary>
    /// The first arms the check against Top, the second the rise. Both fall when the bubble goes to
    /// the pool, so it rests until it is filled and sent off again.
    /// </summary>
    private bool starts, Upmove;

    /// <param name="barrageFalse">The parent under which the bubble rises.</param>
    public void Inite(commentlist commentlist, SceneObject? barrageFalse)
    {
        (this.commentlist, this.barrageFalse) = (commentlist, barrageFalse);
        taps.Clear();
        taps.Add(Bg.SceneObject, OpenActions);
        if (TopFace.Exists())
            TopFace.Sprite = Picture("img_renwu" + FaceOf(commentlist.face));
        Grow(commentlist.content, commentlist.is_vip == 1 ? "bg_shuruk" : "bg_duihuak");
    }

    /// <summary>Shows what the player has just written.</summary>
    public void sendBarrage(string? vTr)
    {
        // A bubble from the pool would open the sheet for the comment that it showed before.
        taps.Clear();
        if (TopFace.Exists())
            Scripts.Tell("ShowAvatar", -1, TopFace, 0.4);
        Grow(vTr, "bg_duihuak1");
    }

    public void gameMoveFalse()
    {
        Upmove = true;
        JoinRisingOnes();
    }

    public void DestroySelf()
    {
        taps.Clear();
        Bg.Sprite = null;
        TopFace?.Sprite = null;
        SceneObject.Destroy();
    }

    protected override void OnUpdate()
    {
        if (starts && Transform.LocalPosition.Y > Top)
        {
            starts = Upmove = false;
            MyBooksDisINSTANCE.Instance.SetPool(SceneObject);
            JoinRisingOnes();
        }
        else if (Upmove)
        {
            // With a spaceScale of 100, one step is 0.015 * 100 = 1.5 units.
            Transform.LocalPosition += new Vector3(0, RisingSpeed * spaceScale * Drift.Steps, 0);
        }
    }

    private static Sprite? Picture(string name) => ResourceManager.Instance.GetUISprite("ProfileForm/" + name);

    /// <summary>
    /// "0" gives 1 and "3" gives 3; null, "7" or text that is no number gets a random face.
    /// </summary>
    private static int FaceOf(string? face) => int.TryParse(face, out var number) && number is >= 0 and < 4 ? Math.Max(number, 1) : Rng.Next(1, 3);

    private void Grow(string? text, string picture)
    {
        BarrageTexte.Text = text ?? "";
        Bg.Sprite = Picture(picture);
        Tweens.Kill(Transform);
        Tweens.Kill(thisRect);
        Transform.LocalScale = Vector3.UnitZ;
        Transform.TweenScale(Vector3.One, GrowSeconds);
        thisRect.SetSize(1, 0);
        // The start is a fixed 0, so the box grows from 0 to 80 whatever its height was. The
        // target lets the next Grow find this tween and kill it.
        Tweens.To(() => 0, height => thisRect.SetSize(1, height), BoxHeight, GrowSeconds).SetTarget(thisRect);
        starts = true;
    }

    private void JoinRisingOnes()
    {
        if (barrageFalse.Exists())
            Transform.SetParent(barrageFalse.Transform, true);
    }

    /// <summary>
    /// The comment is set by then: only Inite adds this tap, and sendBarrage takes it away.
    /// </summary>
    private void OpenActions() =>
        CUIManager.Instance.OpenForm(UIFormName.BarrageForm, false, true, false)?.SceneObject.Get<BarrageForm>()?.Inite(commentlist!);
}
