/*
 * Checks the text and coordinate helpers of CUIUtility: two tests compare plain strings, and the
 * third opens a form and takes one screen point to canvas and world space and back.
 */
using System.Numerics;
using Hushery.Engine;
using UGUI;

namespace Hushery.Game.Tests.Ui.Forms;

public class UtilityTests : FormTest
{
    [Theory]
    [InlineData("a|b<b>c</b>", "abc")]
    [InlineData("tab\there\u001f", "tabhere\u001f")]
    [InlineData("moon🌙 and 🚀✓", "moon and ✓")]
    public void TextsLoseEmojiAndMarkup(string text, string expected) => Assert.Equal(expected, CUIUtility.RemoveEmoji(text));

    /// <summary>
    /// An inserted value is not searched again, so the {1} put in for {0} stays, and so does {2},
    /// which has no value.
    /// </summary>
    [Fact]
    public void PlaceholdersTakeTheirValuesAsTheyAre() =>
        Assert.Equal("{1} and b, not {2}", CUIUtility.StringReplace("{0} and {1}, not {2}", "{1}", "b"));

    [Fact]
    public void PointsFindTheirWayToTheFormAndBack()
    {
        var form = Open("A");
        Step();
        var canvas = (RectTransform)form.Transform;
        // The middle of the 750 × 1334 screen is (375, 667), so (475, 567) lies 100 to the right
        // of it and 100 below.
        var local = CUIUtility.Screen_To_UGUI_LocalPoint(form.GetCamera(), new Vector3(475, 567, 0), canvas);
        Assert.True(Vector2.Distance(new(100, -100), local) < 0.01f);

        var world = CUIUtility.Screen_To_UGUI_WorldPoint(form.GetCamera(), new Vector3(475, 567, 0), canvas);
        Assert.True(Vector2.Distance(new(475, 567), CUIUtility.WorldToScreenPoint(form.GetCamera(), world)) < 0.1f);
        Assert.Equal(new Vector2(1, 1), form.GetScale());
        var rect = Manager.GetRect(form.SceneObject);
        Assert.True(Math.Abs(rect.Y) < 0.1f && Math.Abs(rect.Height - 1334) < 0.1f);
    }
}
