/*
 * Starts a host with a small script in place of the game's own, loads the chat templates from the
 * sample bundle and places a BubbleForm on a canvas of 750 by 1334. Derived tests build a step
 * with Line, Picture or Choice, pass it to Show, and then look at List, Options or Told. Time
 * moves only through Step, directly or by way of Run, Tap and Stroke, so a test has to step before
 * it can see an effect. Everything a test sets up in the script's tables must be there before the
 * step that reads it.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Content.Scripting;
using Hushery.Game.Tests.Core;
using UI;

namespace Hushery.Game.Tests.Reading.Chat;

/// <summary>The reading screen's real templates in a bare form, over scripts that write down what they are told.</summary>
public abstract class ChatTest : HostTest
{
    protected const int Narration = 26, Other = 27, Reader = 28, Phone = 36;
    protected const float Frame = 1 / 50f;

    private const string Folder = "Assets/Bundle/UI/BookReading/BubbleChat/";

    /// <summary>
    /// The arrays from the host count from 0, and note writes down at most six of their values
    /// after the name, while last keeps the final one for a test to inspect. Of a message, the
    /// pattern keeps the last capitalised word: PlayerMakeChoice becomes Choice and
    /// ResidentMoneyInfo becomes Info. The parentheses around gsub drop its second result, the
    /// number of replacements.
    /// </summary>
    private const string Script = """
        told, pictures, paid = {}, {}, {}
        local function note(name)
            return function(values)
                local words = { name }
                for i = 0, math.min(#values - 1, 5) do words[#words + 1] = tostring(values[i]) end
                told[#told + 1], last = table.concat(words, ' '), values[#values - 1]
            end
        end
        GameHelper = { SaveStepRequest = note('save'), SaveStepRequest1 = note('choose') }
        for _, name in ipairs({ 'DialogDisplaySystem_PlayerMakeChoice', 'ChangeBookReadingBgEnable', 'ResidentMoneyInfo' }) do
            host.EventDispatcher.AddMessageListener(name, function() told[#told + 1] = name:match('%u%l+$') end)
        end
        logic = { bookReadingMgr = { Res = { GetSprite = function(_, name) return pictures[name] end } } }
        function logic.bookReadingMgr:GetRoleName(id) return 'Role ' .. id end
        function logic.bookReadingMgr:ReplaceChar(text) return (text:gsub('{name}', 'Wilhelmina Woodward')) end
        Cache = { ChapterCache = { cur_stepinfo = {}, CheckPayOptions = function(_, _, option) return paid[option] end } }
        """;

    /// <summary>
    /// Shared by the templates and whatever they refer to, so that the same reference and type give
    /// the same object. Copies are placed in the form, and the loaded objects stay as templates.
    /// </summary>
    private readonly Dictionary<(string, Type), EngineObject?> loaded = [];
    private readonly Transform form;

    protected ChatTest()
    {
        var assets = new GivenAssets { [UIFormName.UIBubbleSelectionItem] = Template("UIBubbleSelectionItem") };
        foreach (var atlas in new[] { "UI/Atlas/Email", "UI/Atlas/DialogBox" })
            assets[atlas] = Resources.Load<SceneObject>(atlas)!;
        Start(Script);
        new SceneObject().AddComponent<EventSystem>();
        var bare = Templates.Load("<Object layer='UI'> <Canvas mode='Overlay'/> <CanvasScaler reference='750 1334'/> <Raycaster/> <CUIForm/> </Object>", "Form");
        form = SceneObject.Copy(bare, null).Transform;
        View = Place<BubbleForm>("ChatView");
        // Tests rely on these numbers: 3 and 2 come back as the first two values of a noted
        // choose, and 3 is the book that ChoiceTests puts into the player's list.
        View.ShowOrHideView(true, null, 3, 2, 1);
        Step();
        // Tap waits for as long as its target is arriving, so what the first frame has brought in
        // is forgotten here.
        Arrivals.Clear();
    }

    protected BubbleForm View { get; }

    protected UIBubbleList List => View.list;

    /// <summary>
    /// Read anew from the active children at each use; a list kept from an earlier step may hold
    /// buttons that have since been hidden.
    /// </summary>
    protected List<UIBubbleSelectionItem> Options =>
        [.. View.SelectionButtonGroup!.Transform.Children.Where(child => child.SceneObject.ActiveInTree).Select(child => child.SceneObject.Get<UIBubbleSelectionItem>()!)];

    /// <summary>What the scripts have heard since the last look: a call with its values, or a message's last word.</summary>
    protected string Told() => Print("local all = table.concat(told, ', ') told = {} return all");

    protected T Place<T>(string template) where T : Component => SceneObject.Copy(Template(template), form).Get<T>()!;

    protected Sprite GivePicture(string name, int width, int height)
    {
        var picture = new Sprite(Resources.Load<Texture>("UI/Shapes")!, new Rect(0, 0, width, height), default);
        // The script's GetSprite looks in this table, so the name must be the full one that the
        // game asks for. A name that was not given yields nil there, which is how a missing
        // picture is tested.
        Host.GetLuaEnv()!.Globals.Get<IScriptTable>("pictures")![name] = picture;
        return picture;
    }

    /// <summary>Shows a step and waits until it has arrived.</summary>
    protected UIBubbleItem Show(BaseDialogData step)
    {
        View.DialogNextStep(step);
        Run(0.7f);
        return List.Items[^1].ui!;
    }

    protected static BaseDialogData Line(int kind, string text = "Hello", int role = 2) => new() { dialog_type = kind, dialog = text, role_id = role };

    protected static BaseDialogData Picture(string name, int kind = Other) => new() { dialog_type = kind, trigger = 101, selection_1 = name };

    /// <summary>
    /// The number of costs is the number of options, and 0 stands in for a cost that was not
    /// passed. Only the first three costs are carried over, so a test that wants a price on the
    /// fourth option sets requirement4 itself.
    /// </summary>
    protected static BaseDialogData Choice(int id, params int[] costs) => new()
    {
        dialogID = id, dialog = "Well?", trigger = 1, selection_num = costs.Length, selection_1 = "Yes, {name}", selection_2 = "No",
        requirement1 = costs.ElementAtOrDefault(0), requirement2 = costs.ElementAtOrDefault(1), requirement3 = costs.ElementAtOrDefault(2),
    };

    protected static void Step() => Loop.Step(Frame);

    protected static void Run(float seconds)
    {
        // A part of a frame counts as a whole one: 0.03 seconds are 1.5 frames and take 2 steps.
        for (var i = 0; i < seconds / Frame; i++)
            Step();
    }

    /// <summary>Where it lies on the screen.</summary>
    protected static Rect Area(Transform transform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        ((RectTransform)transform).GetWorldCorners(corners);
        return Rect.FromMinMax(corners[0].AsVector2(), corners[2].AsVector2());
    }

    protected static void Tap(Transform target)
    {
        // Players look before they press.
        while (Arrivals.Has(target.SceneObject))
            Step();
        Stroke(Area(target).Center);
    }

    /// <summary>Presses at the first point, moves through the others and lets go.</summary>
    protected static void Stroke(params Vector2[] points)
    {
        PointerInput.MoveTo(points[0]);
        PointerInput.Press();
        // The first point comes round again, so even a stroke of one point has a frame with the
        // pointer down before it is let go.
        foreach (var point in points)
        {
            PointerInput.MoveTo(point);
            Step();
        }

        PointerInput.Release();
        Step();
    }

    private SceneObject Template(string name) => (SceneObject)Load((Folder + name).ToLowerInvariant(), typeof(SceneObject))!;

    /// <summary>
    /// Searches the bundle's folder for the file whose reference and type both match, and hands
    /// itself to AssetFile.Read to resolve what that file refers to. References are compared
    /// exactly, which is why Template lowers its path first. Misses are not remembered and give
    /// null.
    /// </summary>
    private EngineObject? Load(string reference, Type type)
    {
        if (loaded.TryGetValue((reference, type), out var known))
            return known;

        foreach (var file in Directory.GetFiles(Repository.PathOf("sample/bundle/UI/BookReading/BubbleChat")))
        {
            var data = File.ReadAllBytes(file);
            var path = BundleFormat.AssetPath(Folder + Path.GetFileName(file), data);
            if (AssetFile.ReferenceOf(path) == reference && AssetFile.LoadsAs(path, type))
                return loaded[(reference, type)] = AssetFile.Read(path, file, data, type, Load);
        }

        return null;
    }
}
