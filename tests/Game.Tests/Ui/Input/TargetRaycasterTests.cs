/*
 * Checks which objects the graphic raycasters report at a screen point, and in which order. Open
 * puts one raycaster into a fixed scene of overlapping objects that differ in what lets them be
 * hit; HitsAt asks that raycaster directly, without pointer input, and joins the names, topmost
 * first. The tile test also covers the calls that tell a tiled raycaster about moved, added and
 * removed objects.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using UGUI;

namespace Hushery.Game.Tests.Ui.Input;

public class TargetRaycasterTests : CoreTest
{
    private const string Scene = """
        <Object name="Form" layer="UI"> <Canvas/> {0}
          <Object name="Low" size="100 100"> <Image raycastTarget="false"/> <CUIEventScript/> </Object>
          <Object name="High" size="100 100"> <Image/> <CUIEventScript/> </Object>
          <Object name="Plain" size="100 100"> <Image/> </Object>
          <Object name="Scrolled" size="100 100"> <Image/> <ScrollView/> </Object>
          <Object name="Hidden" size="100 100" active="false"> <Image/> <CUIEventScript/> </Object>
          <Object name="Mask" size="20 20" position="300 0"> <RectMask/>
            <Object name="Cut" size="700 100" position="-300 0"> <Image/> <CUIEventScript/> </Object>
          </Object>
          <Object name="Group"> <Group blocksHits="false"/>
            <Object name="Passed" size="100 100"> <Image/> <CUIEventScript/> </Object>
          </Object>
        </Object>
        """;

    private static readonly Vector2 Middle = new(375, 667);

    /// <summary>
    /// Later siblings lie on top, so Scrolled comes before High and High before Low. Default mode
    /// goes by raycastTarget, which brings in Plain and drops Low; the other cases go by the event
    /// script, so Low counts although its image is no target. Hidden, Cut and Passed are hit in no
    /// case: one is inactive, one is cut off by its mask at this point, and one is in a group that
    /// blocks no hits.
    /// </summary>
    [Theory]
    [InlineData("<SGameGraphicRaycaster/>", "High Low")]
    [InlineData("<SGameGraphicRaycaster raycastMode='Sgame_tile'/>", "High Low")]
    [InlineData("<SGameGraphicRaycaster ignoreScrollRect='false'/>", "Scrolled High Low")]
    [InlineData("<SGameGraphicRaycaster raycastMode='Default'/>", "Scrolled Plain High")]
    [InlineData("<GameGraphicRaycaster/>", "High Low")]
    [InlineData("<GameGraphicRaycaster raycastMode='Game_tile'/>", "High Low")]
    public void TheTopmostTargetComesFirst(string raycaster, string hits) => Assert.Equal(hits, HitsAt(Middle, Open(raycaster)));

    [Fact]
    public void TilesLearnOfMovedAndNewTargetsWhenAsked()
    {
        var raycaster = (SGameGraphicRaycaster)Open("<SGameGraphicRaycaster raycastMode='Sgame_tile'/>");
        var high = (RectTransform)raycaster.Transform.FindChild("High")!;
        var lowerLeft = new Vector2(10, 10);
        high.AnchoredPosition = lowerLeft - Middle;
        // High no longer covers its old place, so it is not hit there, but the tile at its new
        // place does not know it until UpdateTiles runs.
        Assert.Equal("Low", HitsAt(Middle, raycaster));
        Assert.Equal("", HitsAt(lowerLeft, raycaster));

        raycaster.UpdateTiles();
        Assert.Equal("High", HitsAt(lowerLeft, raycaster));

        var added = SceneObject.Copy(high.SceneObject, raycaster.Transform);
        added.Name = "New";
        raycaster.RefreshSceneObject(added);
        Assert.Equal("New High", HitsAt(lowerLeft, raycaster));
        // The copy stays in the scene and is only taken out of the raycaster, which is enough to
        // end its hits.
        raycaster.RemoveSceneObject(added);
        Assert.Equal("High", HitsAt(lowerLeft, raycaster));
    }

    private static Raycaster Open(string raycaster)
    {
        _ = CUIManager.Instance;
        var form = SceneObject.Copy(Templates.Load(Scene.Replace("{0}", raycaster), "test"), null);
        Loop.Step(1 / 60f);
        return form.Get<Raycaster>()!;
    }

    private static string HitsAt(Vector2 point, Raycaster raycaster)
    {
        var hits = new List<RaycastHit>();
        raycaster.Raycast(new PointerEvent { Position = point }, hits);
        return string.Join(' ', hits.Select(hit => hit.Object!.Name));
    }
}
