/*
 * Tests the two dumps, one of loaded resources and one of shaders, by typing a regular expression
 * and tapping the search button. Expected sizes come from known textures or from the files on
 * disk. The first test also feeds the filter bad and slow expressions, which must end in an empty
 * list or a message and not in a hang.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.DevTools.Roads;

public class DumpRoads : ToolRoad
{
    [Fact]
    public void TheResourceDumpListsWhatPassesTheFilter()
    {
        // At four bytes a pixel, 16 x 16 makes 1.00KB and 32 x 32 makes 4.00KB, hence the total of
        // 5.00KB. The third name contains "probe" but does not begin with it.
        Texture[] probes = [new(16, 16) { Name = "probe a" }, new(32, 32) { Name = "probe b" }, new(8, 8) { Name = "no probe" }];
        var alike = new SceneObject("probe " + new string('c', 40));
        OpenTestPanel();
        Client.TapRow("资源检测");
        var dump = The<UIDumpRes>();
        Assert.Equal(ScreenOrientation.LandscapeLeft, Device.Screen.Orientation);

        Client.Select(dump.searchType, "eTexture2D");
        Search("^probe");
        Assert.Equal(["0.probe a 1.00KB,None", "1.probe b 4.00KB,None"], RowsOf(dump));
        Assert.Equal("总数:2$5.00KB", dump.inFilterRegex.Placeholder);
        Assert.Contains("总数:2$5.00KB", RunningClient.Text);

        // An unclosed group is no valid expression. The list empties and the old total goes with
        // it.
        Search("(");
        Assert.Empty(RowsOf(dump));
        Assert.DoesNotContain("总数:2", RunningClient.Text);

        // Atlases stand for every kind: the object and its transform join in.
        Client.Select(dump.searchType, "eAtlas");
        Search("^probe");
        // Two textures, the scene object and its transform make four.
        Assert.Equal(4, RowsOf(dump).Length);
        // The name ends in forty times "c" and has no "d", so the nested repeats try a huge number
        // of ways to split it before they can fail.
        Search(@"^probe (c+c?)+\1d$");
        Assert.Empty(RowsOf(dump));
        Assert.Contains("This filter takes too long.", RunningClient.Text);

        // No name takes long by itself.
        var many = Enumerable.Range(0, 5000).Select(i => new SceneObject(new string('a', 11))).ToList();
        // Each name of eleven letters fails quickly, but 5000 of them add up, so the limit must
        // hold for the search as a whole.
        Search(@"^(a|a?a)+\1\d");
        Assert.Contains("This filter takes too long.", RunningClient.Text);
        many.ForEach(one => one.Destroy());

        Search("");
        // An empty filter lets everything pass, while the table still fills just the rows near the
        // view.
        Assert.True(dump.data.Count > 1000 && RowsOf(dump).Length < 16);
        Close(CUIID.Canvas_Dump_Res);
        Assert.Equal(ScreenOrientation.Portrait, Device.Screen.Orientation);
        Client.LoggedNoError();
        // Holds the probes until here, so that no garbage collection can take them out of the list
        // midway.
        GC.KeepAlive((probes, alike));

        void Search(string filter)
        {
            Client.TypeInto(dump.inFilterRegex, filter);
            Client.Tap(dump.btnSearch.SceneObject);
            Client.Step();
        }
    }

    [Fact]
    public void ShadersAreListedLargestFirstAndOfEqualOnesTheLater()
    {
        Client.TapRow("Shaders");
        var dump = The<UIDumpAB>();
        Assert.Contains("[<color=green>UI/Default</color>]", RunningClient.Text);
        Client.TypeInto(dump.inFilterRegex, "/Default$|Glitch");
        Client.Tap(dump.btnSearch.SceneObject);

        var labels = new List<Label>();
        RunningClient.Find("List/Buttons").GetAllBelow(labels);
        // Skeleton, Sprites and UI stand in reverse order of name, as shaders of equal size do.
        string[] expected = ["UI/Glitch", "Skeleton/Default", "Sprites/Default", "UI/Default"];
        Assert.Equal(expected.Select(LabelOf), labels.Where(label => label.IsActive).Select(label => label.Text));
        Assert.StartsWith("总数:4$", dump.inFilterRegex.Placeholder);
        Assert.Equal(new FileInfo(Path.Combine(Folders.Content, "Fonts/Nunito_500Medium.ttf")).Length, Font.Default.MemorySize);
        Close(CUIID.Canvas_Dump_AB);
        Client.LoggedNoError();

        // Builds the expected label from the length of the shader's source file, so an edited
        // shader does not break the test.
        static string LabelOf(string name)
        {
            var size = new FileInfo(Path.Combine(Folders.Content, "shaders", Shader.Find(name)!.File + ".glsl")).Length;
            return $"[<color=green>{name}</color>]{GameUtility.FormatBytes(size)}\nisSupported:True renderQueue:3000";
        }
    }
}
