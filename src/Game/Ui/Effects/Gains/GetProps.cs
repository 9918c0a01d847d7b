using Hushery.Engine;

/// <summary>Shows that the player has gained props.</summary>
[ScriptVisible]
public class GetProps : Component
{
    private const int MostCopies = 10;

    /// <summary>May be inactive.</summary>
    [Setting(Required = true)] public Image propImg = null!;

    public void AddProp(int num)
    {
        if (num > 0)
            FlyIn.Play(propImg, Math.Min(num, MostCopies), 100, "+" + num, true, null);
    }
}
