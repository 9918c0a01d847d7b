/*
 * Taps the screen beside two open forms and checks the sparks of GlobalForm's touch effect: how
 * many are active, where they lie, that they sort above both forms, and that they end.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Input;

public class TouchEffectTests : FormTest
{
    [Fact]
    public void SparksFollowTouchesAboveAllForms()
    {
        var form = Manager.OpenForm(UIFormName.Global, false, true, false)!;
        var other = Open("Other", "m_priority='Priority9'");
        Step();
        // The taps land at x = 0, 100 up to 500. Six taps leave five active sparks, and the first
        // child is found at 500, so the sixth tap has taken that spark over.
        for (var i = 0; i < 6; i++)
            Touch(100 * i);

        var sparks = GlobalForm.Instance.touchEffect!.Transform.Children;
        Assert.Equal(5, sparks.Count(spark => spark.SceneObject.ActiveSelf));
        Assert.Equal(500, MathF.Round(Manager.uiCamera.WorldToScreen(sparks[0].Position).X));
        var drawn = new List<Renderer>();
        sparks[0].SceneObject.GetAllBelow(drawn);
        Assert.All(drawn, renderer => Assert.True(renderer.SortingOrder > Math.Max(form.m_sortingOrder, other.m_sortingOrder)));

        // Sixty steps of 0.02 s give the sparks 1.2 s to go out.
        for (var i = 0; i < 60; i++)
            Step();
        Assert.DoesNotContain(sparks, spark => spark.SceneObject.ActiveSelf);

        GlobalForm.Instance.DisableTouchEffect();
        Touch(100);
        Assert.DoesNotContain(sparks, spark => spark.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// Presses and releases before the step, so both fall into one frame.
    /// </summary>
    private static void Touch(float x)
    {
        PointerInput.TouchDown(1, new Vector2(x, 50));
        PointerInput.TouchUp(1, new Vector2(x, 50));
        Step();
    }
}
