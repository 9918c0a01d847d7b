/*
 * Plays one scenario from content files to clicks: the test writes a content folder, adds an
 * EventSystem, runs a Lua script that copies the templates, then alternates input, loop steps and
 * asserts. The script's callbacks report through Lua globals such as heard, counted and searched,
 * which Run reads afterwards. The content must be written before the script loads it, and frames
 * advance only when the test steps the loop.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

/// <summary>A screen that a script builds from templates and drives, played with real input.</summary>
public sealed class ScriptedScreenTests : ScriptTest
{
    /// <summary>
    /// Search and List are anchored to the lower left corner, so their positions are the
    /// coordinates that the test clicks at. List is 400 high around y 600 and so reaches from 400
    /// to 800. The group starts at alpha 0, which lets the test see that the tween ran.
    /// </summary>
    private const string Screen = """
        <Object name="Shelf">
          <Canvas/> <Raycaster/> <Group alpha="0"/>
          <Object name="Search" anchors="0 0 0 0" position="375 1200" size="400 80">
            <Image/> <Object name="Text" anchors="0 0 1 1"> <Label/> </Object> <InputField label="Text"/>
          </Object>
          <Object name="List" anchors="0 0 0 0" position="375 600" size="400 400">
            <Image/>
            <Object name="Rows" anchors="0 1 1 1" pivot="0.5 1"/>
            <ScrollView content="Rows" horizontal="false"/>
          </Object>
          <Object name="Hero" position="0 -500"> <SkeletonGraphic/> </Object>
        </Object>
        """;

    /// <summary>
    /// Row n hangs 100 * (n - 1) below the top of the list. The function once removes itself when
    /// called, so a row is heard one time only. The tween's end starts a routine that waits 0.1
    /// seconds, yields a nested function that plays "nod" a frame later, and then counts to 30. The
    /// waiting routine never ends by itself; its closing variable sets stopped when Stop is called.
    /// </summary>
    private const string Script = """
        local Shortcuts = Engine.TweenShortcuts
        local function load(path, class) return Engine.Resources.Load(path, class) end
        heard = {}

        screen = Engine.SceneObject.Copy(load("Shelf", Engine.SceneObject), nil)
        local function part(path, class) return screen.Transform:FindChild(path).SceneObject:Get(class) end
        list, hero = screen:GetBelow(Engine.ScrollView), part("Hero", Engine.SkeletonGraphic)

        for number = 1, 10 do
          local row = Engine.SceneObject.Copy(load("Row", Engine.SceneObject), list.Content)
          row.Transform.AnchoredPosition = Vector2(0, -100) * (number - 1)
          row:GetBelow(Engine.Label).Text = "Book " .. number
          local image = row:Get(Engine.Image)
          image.Sprite, image.Color = load("Hero#face", Engine.Sprite), Engine.Color(1, 0, 0):WithAlpha(0.5)
          local button = row:AddComponent(Engine.Button)
          local function once()
            button.Clicked:Remove(once)
            heard[#heard + 1] = row:GetBelow(Engine.Label).Text .. " in " .. row:GetInAncestors(Engine.ScrollView).Name
          end
          button.Clicked:Add(once)
          row:AddComponent(Engine.Tests.ScriptedScreenTests.Relay).Down = function(e) pressedAt = e.Position end
        end
        list.Content.SizeDelta = Vector2(0, 1000)
        list.Changed:Add(function(position) scrolledTo = position.Y end)
        part("Search", Engine.InputField).Changed:Add(function(text) searched = text end)

        hero.Data = load("Hero", Engine.SkeletonData)
        hero.Skin = "day"
        Shortcuts.TweenAlpha(screen:Get(Engine.Group), 1, 0.2):SetEase(Engine.Ease.Linear):OnComplete(function()
          hero:StartRoutine(function()
            coroutine.yield(Engine.WaitSeconds(0.1))
            coroutine.yield(function() coroutine.yield() hero:Play("nod", true) end)
            Engine.Tweens.To(function() return 0 end, function(value) counted = value end, 30, 0.1)
          end)
        end)
        waiting = hero:StartRoutine(function()
          local _ <close> = setmetatable({}, { __close = function() stopped = true end })
          while true do coroutine.yield() end
        end)
        """;

    [Fact]
    public void AScriptBuildsAndDrivesAScreen()
    {
        using var folder = new TempFolder();
        using var log = new LogCapture();
        WriteContent(folder);
        // The clicks and the typing below need an event system to receive them.
        new SceneObject("Events").AddComponent<EventSystem>();

        Scripts.DoString(Script);
        // 40 frames are 0.8 seconds; the chain needs about 0.42: 0.2 for the alpha, 0.1 of
        // waiting, a frame, and 0.1 for the count.
        Frames(40);
        Assert.Equal("1.0 true 30", Run("return screen:Get(Engine.Group).Alpha, hero.IsPlaying, counted"));
        Assert.Equal("10 1 true", Run("return #screen:GetAllBelow(Engine.Button), #screen:GetAll(Engine.Group), Engine.SceneObject.FindActive(Engine.ScrollView) == list"));
        var cover = SceneObject.Find("Rows")!.GetBelow<Image>()!;
        // The rectangle comes from the atlas entry "face", not from the 8 by 8 picture, and the
        // alpha from WithAlpha in the script.
        Assert.Equal((new Rect(0, 0, 4, 4), new Color(1, 0, 0, 0.5f)), (cover.Sprite!.Rect, cover.Color));

        // The list's top is at 800, so row 2 covers 600 to 700 and is hit at 650. The second click
        // must add nothing to heard, as the handler took itself off during the first.
        Click(375, 650);
        Click(375, 650);
        Assert.Equal("Book 2 in List 650.0", Run("return table.concat(heard, ';'), pressedAt.Y"));

        // The click gives the search field the focus, without which the typed text would have no
        // target.
        Click(375, 1200);
        PointerInput.TypeText("mörk");
        Run("list.NormalizedY = 0 waiting:Stop()");
        Frames(2);
        Assert.Equal("mörk 0.0 true", Run("return searched, scrolledTo, stopped"));
        Assert.Empty(log.Texts());
    }

    /// <summary>
    /// Writes what the script loads by name: "Shelf" and "Row" as templates, "Hero" as a skeleton,
    /// and "Hero#face" as the sprite that the atlas cuts from Hero.png. The folder has to exist
    /// first, since writing a file doesn't create it.
    /// </summary>
    private static void WriteContent(TempFolder folder)
    {
        Directory.CreateDirectory(folder["content"]);
        Folders.Use(folder["user"], folder["content"]);
        File.WriteAllText(folder["content/Shelf.xml"], Screen);
        File.WriteAllText(folder["content/Row.xml"], """
            <Object name="Row" anchors="0 1 1 1" pivot="0.5 1" size="0 100"> <Image/> <Object name="Title"> <Label/> </Object> </Object>
            """);
        File.WriteAllBytes(folder["content/Hero.png"], new Texture(8, 8).EncodePng());
        File.WriteAllText(folder["content/Hero.atlas.xml"], "<Atlas><Sprite name='face' rect='0 0 4 4'/></Atlas>");
        File.WriteAllText(folder["content/Hero.skeleton.xml"], """
            <Skeleton>
              <Bone name="head"/> <Skin name="day"> <Sprite bone="head" sprite="face"/> </Skin>
              <Clip name="nod" length="1"> <Rotation object="head" keys="0: 0; 1: 10"/> </Clip>
            </Skeleton>
            """);
    }

    /// <summary>
    /// Press and release get a frame each, so the loop sees the button held down in between.
    /// </summary>
    private static void Click(float x, float y)
    {
        PointerInput.MoveTo(new Vector2(x, y));
        PointerInput.Press();
        Frames(1);
        PointerInput.Release();
        Frames(1);
    }

    /// <summary>
    /// Time is handed to the loop in steps of 0.02 seconds, so the length of an animation doesn't
    /// depend on the machine's speed.
    /// </summary>
    private static void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            Loop.Step(0.02f);
    }

    /// <summary>
    /// Turns the interface call into a delegate field that a Lua function can be assigned to. The
    /// script reaches it by its nested name, so it has to stay public and registered.
    /// </summary>
    [ScriptVisible]
    public sealed class Relay : Component, IPointerDown
    {
        public Action<PointerEvent>? Down;

        /// <summary>
        /// Without a handler the press is ignored.
        /// </summary>
        public void OnPointerDown(PointerEvent e) => Down?.Invoke(e);
    }
}
