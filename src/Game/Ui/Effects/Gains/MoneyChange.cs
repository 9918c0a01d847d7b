/*
 * Looks up the label and icon of a currency in Widgets and hands them to the counting or flying
 * effects. The TweenTo methods need only the label and count at once. The PlayAnima methods need
 * both, and the label starts counting only when the flight has ended.
 */
using Hushery.Engine;

/// <summary>Shows changes of the player's balances on a form that has labels and icons for them.</summary>
[ScriptVisible]
public class MoneyChange : Component
{
    private const int Key = 1, Diamond = 2, Clover = 3;
    private const float CountSeconds = 2;

    [Setting] public Label? CloverCount, KeyCount, DiamondCount;
    [Setting] public Image? imgClover, imgKey, imgDiamond;

    public void TweenToClover(int oldNum, int newNum) => TweenToMoney(oldNum, newNum, Clover);
    public void TweenToKey(int oldNum, int newNum) => TweenToMoney(oldNum, newNum, Key);
    public void TweenToDiamond(int oldNum, int newNum) => TweenToMoney(oldNum, newNum, Diamond);

    /// <summary>Counts the balance of a kind to its new value.</summary>
    public void TweenToMoney(int oldNum, int newNum, int type)
    {
        if (Widgets(type).Count is { } label && label.Exists())
            CountUp.Play(label, oldNum, newNum, CountSeconds);
    }

    /// <summary>
    /// Unlike TweenToMoney, this shows nothing unless newNum exceeds oldNum, so a falling balance
    /// leaves the label as it was.
    /// </summary>
    public void PlayAnimaMoney(Transform? transform, int oldNum, int newNum, int type)
    {
        if (Widgets(type) is ({ } label, { } icon) && label.Exists() && icon.Exists())
            UITween.AddMoney(transform, icon, label, oldNum, newNum, null);
    }

    public void PlayAnimaClover(int oldNum, int newNum, string title) => PlayAnima(Clover, oldNum, newNum, title);
    public void PlayAnimaKey(int oldNum, int newNum, string title) => PlayAnima(Key, oldNum, newNum, title);
    public void PlayAnimaDiamond(int oldNum, int newNum, string title) => PlayAnima(Diamond, oldNum, newNum, title);

    /// <summary>
    /// From 5 to 8, three icons fly and a non-empty title gets "+3" in the tip; from 5 to 50, ten
    /// icons fly.
    /// </summary>
    private void PlayAnima(int type, int oldNum, int newNum, string title)
    {
        if (Widgets(type) is ({ } label, { } icon) && label.Exists() && icon.Exists())
            UITween.AddDiamond(icon, label, oldNum, newNum, title);
    }

    /// <summary>
    /// An unknown type yields two nulls, which the callers' patterns reject, so nothing happens.
    /// </summary>
    private (Label? Count, Image? Icon) Widgets(int type) => type switch
    {
        Key => (KeyCount, imgKey),
        Diamond => (DiamondCount, imgDiamond),
        Clover => (CloverCount, imgClover),
        _ => default,
    };
}
