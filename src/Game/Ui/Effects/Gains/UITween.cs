using Hushery.Engine;

/// <summary>Shows that the player has gained keys, diamonds or clovers.</summary>
[ScriptVisible]
public static class UITween
{
    private const int MostCopies = 10, MoneyCopies = 20;
    private const float CountSeconds = 0.6f;

    public static void AddDiamond(Image imgDiamond, Label DiamondNumText, int oldNum, int newNum, string title) =>
        AddDiamond2(imgDiamond, DiamondNumText, oldNum, newNum, title, null);

    /// <param name="imgDiamond">The currency's icon on the screen.</param>
    /// <param name="DiamondNumText">The balance beside it.</param>
    /// <param name="oldNum">The balance before.</param>
    /// <param name="newNum">The balance now. Nothing is shown unless it has grown.</param>
    /// <param name="title">The currency's name for the pop tip; empty for none.</param>
    /// <param name="callback">Called when all icons have arrived.</param>
    public static void AddDiamond2(Image imgDiamond, Label? DiamondNumText, int oldNum, int newNum, string title, Action? callback)
    {
        if (newNum - oldNum > 0)
        {
            var tip = string.IsNullOrEmpty(title) ? "" : $"{title}+{newNum - oldNum}";
            FlyIn.Play(imgDiamond, Math.Min(newNum - oldNum, MostCopies), 100, tip, false, () => Finish(DiamondNumText, oldNum, newNum, callback));
        }
    }

    /// <summary>The same with more icons and without a pop tip.</summary>
    public static void AddMoney(Transform? transform, Image imgDiamond, Label? MoneyNumText, int oldNum, int newNum, Action? callback)
    {
        if (newNum - oldNum > 0)
            FlyIn.Play(imgDiamond, MoneyCopies, 200, "", false, () => Finish(MoneyNumText, oldNum, newNum, callback));
    }

    private static void Finish(Label? label, int oldNum, int newNum, Action? callback)
    {
        if (label.Exists())
            CountUp.Play(label, oldNum, newNum, CountSeconds);
        callback?.Invoke();
    }
}
