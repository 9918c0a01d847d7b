/*
 * Checks that a part with a UIDepth keeps its distance above its form when the form is raised, and
 * that hiding the part outlasts another opening but not a stay in the pool.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Ui.Forms;

public class DepthTests : FormTest
{
    [Fact]
    public void APartAboveItsFormFollowsOrderAndVisibility()
    {
        Give("Shop", """
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Badge"> <Image/> <UIDepth isUI="true" order="5"/> </Object>
            </Object>
            """);
        var form = Manager.OpenForm("Shop", true, true, false)!;
        var badge = form.SceneObject.GetBelow<UIDepth>()!;
        // Other now lies above Shop, so opening Shop again changes its sorting order and the badge
        // has to follow.
        Open("Other");
        Manager.OpenForm("Shop", true, true, true);
        Step();
        Assert.Equal(form.m_sortingOrder + 5, badge.SceneObject.Get<Canvas>()!.SortingOrder);

        badge.SetActive(false);
        Manager.OpenForm("Shop", true, true, true);
        Step();
        Assert.False(badge.SceneObject.ActiveSelf);

        // A form from the pool appears whole.
        Manager.CloseForm("Shop");
        // The closed form reaches the pool during this step; without it the next opening could not
        // return the same form.
        Step();
        Assert.Same(form, Manager.OpenForm("Shop", true, true, false));
        Assert.True(badge.SceneObject.ActiveSelf);
    }
}
