/*
 * Checks that particle effects keep to their form's sorting order, scale and visibility. It covers
 * both holders: the one in UGUI, with an effect lying below it, and the one in Framework, which
 * makes its effect from a template.
 */
using Hushery.Engine;
using UGUI;

namespace Hushery.Game.Tests.Ui.Forms;

public class ParticleHolderTests : FormTest
{
    [Fact]
    public void EffectsFollowTheirForm()
    {
        Give("Festive", """
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Kept"> <UGUI.CUIParticleScript m_isFixScaleToForm="true"/> <Object name="Spark"> <ParticleSystem/> </Object> </Object>
              <Object name="Made"> <Framework.CUIParticleScript templateEffect="../Kept/Spark" addSortingOrder="7"/> </Object>
            </Object>
            """);
        var form = Manager.OpenForm("Festive", false, true, false)!;
        Open("Other");
        // Raises Festive above Other, so its order changes after the effects were set up and both
        // have to follow.
        Manager.OpenForm("Festive", false, true, true);
        Step();

        Assert.Equal(form.m_sortingOrder, Spark("Kept").SortingOrder);
        Assert.Equal(form.m_sortingOrder + 7, Spark("Made").SortingOrder);
        // A world scale of 1 means that the holder cancels the scale of the canvas.
        Assert.Equal(1, Spark("Kept").Transform.LossyScale.X, 0.001f);

        form.Hide((int)enFormHideFlag.HideByCustom, true);
        // The two holders hide differently: Kept moves its effect to the hidden layer, Made makes
        // its effect inactive.
        Assert.Equal((Layers.Hidden, false), (Spark("Kept").SceneObject.Layer, Spark("Made").IsActive));
        form.Appear((int)enFormHideFlag.HideByCustom, true);
        Assert.Equal((Layers.Ui, true), (Spark("Kept").SceneObject.Layer, Spark("Made").IsActive));

        ParticleSystem Spark(string holder) => form.Transform.FindChild(holder)!.SceneObject.GetBelow<ParticleSystem>()!;
    }
}
