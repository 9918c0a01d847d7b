/*
 * Checks the icons that fly to a balance when the player gains something, and the label that
 * counts up to the new value. The constructor opens one form that holds both MoneyChange and
 * GetProps; the tests start a gain, let time pass and look at the children of the tips manager's
 * first layer, where the icons fly.
 */
using Framework;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Effects;

public class GainTests : FormTest
{
    private readonly MoneyChange money;
    private readonly GetProps props;

    public GainTests()
    {
        // Only there to run the flights: it must not start the client.
        new SceneObject("Root").AddComponent<GameFrameworkImpl>().Enabled = false;
        Give("Balance", """
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Icon" size="40 40" position="300 600"> <Image/> </Object> <Object name="Count"> <Label/> </Object>
              <MoneyChange keyCount="Count" imgKey="Icon"/> <GetProps propImg="Icon"/>
            </Object>
            """);
        var form = Manager.OpenForm("Balance", false, true, false)!.SceneObject;
        (money, props) = (form.Get<MoneyChange>()!, form.Get<GetProps>()!);
        Step();
    }

    /// <summary>
    /// Read anew at each use, because icons come and go while time passes.
    /// </summary>
    private static IReadOnlyList<Transform> Flying => UITipsMgr.Instance.layers[0].Children;

    /// <summary>
    /// For keys there is one icon for each unit gained, but no more than 10: a gain of 25 shows 10.
    /// Money shows 20 even for a gain of 1.
    /// </summary>
    [Theory]
    [InlineData("Key", 3, 3)]
    [InlineData("Key", 25, 10)]
    [InlineData("money", 1, 20)]
    [InlineData("props", 4, 4)]
    public void IconsFlyToTheBalance(string kind, int gain, int copies)
    {
        if (kind == "props")
            props.AddProp(gain);
        else if (kind == "money")
            money.PlayAnimaMoney(null, 5, 5 + gain, 1);
        else
            money.PlayAnimaKey(5, 5 + gain, kind);
        // The icons do not start together: just one is there at first.
        Assert.Single(Flying);

        // At this moment the last icon has started and the first has arrived but is not yet
        // removed, so the full number can be counted. A change of the flight's timing moves this
        // moment.
        Pass(0.94f);
        Assert.Equal(copies, Flying.Count);
        var first = Flying[0].Position;
        Assert.True((money.imgKey!.Transform.Position - first).Length() < 1, $"The first icon is still at {first}.");

        Pass(2);
        Assert.Empty(Flying);
        // Props have no label to count on, so the key label stays as it was.
        Assert.Equal(kind == "props" ? "" : $"{5 + gain}", money.KeyCount!.Text);
    }

    [Fact]
    public void NothingFliesToAKindWithoutALabel()
    {
        // No flight will open the tips manager here, and Flying needs its layers.
        UITipsMgr.Open();
        money.KeyCount = null;
        money.PlayAnimaMoney(null, 5, 6, 1);
        Assert.Empty(Flying);
    }

    [Fact]
    public void TheLastGainWinsOnItsLabel()
    {
        // This count to 20 is still running when the next gain starts. Left alone, it could write
        // 20 over the newer 21.
        money.TweenToKey(10, 20);
        money.PlayAnimaKey(20, 21, "Key");
        Pass(4);
        Assert.Equal("21", money.KeyCount!.Text);
    }

    [Fact]
    public void AGainEndsWithoutItsIcon()
    {
        var calls = 0;
        UITween.AddDiamond2(money.imgKey!, money.KeyCount, 0, 10, "", () => calls++);
        Pass(0.3f);
        // The target disappears in mid-flight. The callback must still come, and just once, the
        // label must reach its end value, and no icon may be left behind.
        money.imgKey!.SceneObject.Destroy();
        Pass(2);
        Assert.Equal((1, "10", 0), (calls, money.KeyCount!.Text, Flying.Count));
    }

    /// <summary>
    /// Counts 0.02 seconds for each Step, so Pass(2) runs about 100 frames.
    /// </summary>
    private static void Pass(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.02f)
            Step();
    }
}
