/*
 * Loads templates from XML text and compares the objects, components and settings they give,
 * without any content files. References to other templates go through a function that each test
 * supplies, so it decides what exists. The tests cover each kind of setting, templates that build
 * on others, and the error list of Check. Sample has one setting for each kind of value, and the
 * nested classes Look and Needy serve for grouped and required ones.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public sealed class TemplateTests : IDisposable
{
    public TemplateTests() => ProcessState.ClearAll();

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void ATemplateSetsEveryKindOfSetting()
    {
        var row = new SceneObject("Row", null, true, true);
        row.Attach(typeof(Sample));
        // Settings come as attributes or as nested elements; the latter suit grouped values,
        // repeated ones and text with line breaks. The function at the end knows UI/Row alone and
        // gives null for all else.
        var template = Templates.Load("""
            <Object name="Form" layer="UI" tag="top" active="false" position="1 2 3" rotation="90" scale="2">
              <Sample on="true" count="-3" ratio="0.25" title="a &lt; b" mode="backandforth" two="1 2" four="1 2 3 4"
                      tint="#FF000080" area="1 2 3 4" itself="." rows="Body/Row;UI/Row" numbers="1; 2;3" names="Ok;Cancel"
                      first="Body" row="Body/Row" optional="7">
                <Look size="12" target="Body"/>
                <looks size="1"/> <looks size="2"> <tint>red</tint> </looks>
                <long>two
            lines; one text</long>
              </Sample>
              <Object name="Body" anchors="0 0 1 1" pivot="0 1" size="-20 40" position="5 6">
                <Object name="Row" anchors="0 1 1 1"> <Hushery.Engine.Tests.TemplateTests.Sample first=".."/> </Object>
              </Object>
            </Object>
            """, "Form.xml", (path, type) => path == "UI/Row" && type == typeof(SceneObject) ? row : null);

        var sample = template.Get<Sample>()!;
        var body = template.Transform.FindChild("Body")!;
        var inner = body.FindChild("Row")!.SceneObject;
        // Row names no layer and has that of the form, two levels above.
        Assert.Equal((Layers.Ui, Layers.Ui, "top", false), (template.Layer, inner.Layer, template.Tag, template.ActiveSelf));
        Assert.Equal((new Vector3(1, 2, 3), new Vector3(2)), (template.Transform.LocalPosition, template.Transform.LocalScale));
        // A turn by 90 degrees about z leads the x axis to the y axis.
        Assert.Equal(1, Vector3.Transform(Vector3.UnitX, template.Transform.LocalRotation).Y, 5);
        var rect = Assert.IsType<RectTransform>(body);
        Assert.Equal((Vector2.Zero, Vector2.One, new Vector2(0, 1), new Vector2(-20, 40), new Vector2(5, 6)),
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta, rect.AnchoredPosition));
        // Row gives no size: across, where its anchors are apart, that means 0 beyond them;
        // upwards, where they coincide, it means 100.
        Assert.Equal(new(0, 100), ((RectTransform)inner.Transform).SizeDelta);

        Assert.Equal((true, -3, 0.25f, "a < b", LoopKind.BackAndForth, 7), (sample.On, sample.Count, sample.Ratio, sample.Title, sample.Mode, sample.Optional));
        Assert.Equal((new Vector2(1, 2), new Vector4(1, 2, 3, 4), new Rect(1, 2, 3, 4)), (sample.Two, sample.Four, sample.Area));
        // The last two digits are the opacity: 80 in hexadecimal is 128.
        Assert.Equal(new Color32(255, 0, 0, 128), (Color32)sample.Tint);
        Assert.Equal([1, 2, 3], sample.Numbers);
        Assert.Equal(["Ok", "Cancel"], sample.Names);
        // The first path is found within the template itself, the second comes from the function.
        Assert.Equal([inner, row], sample.Rows);
        // A dot means the object the component is on. A path gives what the setting's type asks
        // for: the transform for First, the Sample component for Row.
        Assert.Equal((template, body, inner.Get<Sample>()), (sample.Itself, sample.First, sample.Row));
        Assert.Equal((12, body.SceneObject), (sample.Look.Size, sample.Look.Target));
        // Each looks element adds one entry, and the first, which names no tint, keeps the white
        // it was created with.
        Assert.Equal([(1, Color.White), (2, Color.Red)], sample.Looks.Select(look => (look.Size, look.Tint)));
        // A semicolon divides lists only; in a text it stays.
        Assert.Equal("two\nlines; one text", sample.Long);

        var copy = SceneObject.Copy(template, null).Get<Sample>()!;
        // References within the template lead to the copy's own objects, while those to objects
        // outside, such as row, stay the same.
        Assert.Same(copy.Transform.FindChild("Body"), copy.First);
        Assert.Equal([copy.First!.FindChild("Row")!.SceneObject, row], copy.Rows);
        Assert.NotSame(sample.Looks[0], copy.Looks[0]);
        Assert.Equal((0, 0), (sample.Wakes, copy.Wakes));
        copy.SceneObject.ActiveSelf = template.ActiveSelf = true;
        // Both are switched on, but only the copy wakes: a template stays asleep even while
        // active.
        Assert.Equal((0, 1), (sample.Wakes, copy.Wakes));
    }

    [Fact]
    public void ATemplateMayBeginAsAnotherOne()
    {
        var button = Templates.Load("""
            <Object name="Button" layer="UI" size="200 96">
              <Sample title="OK" count="1" first="Text"/>
              <Object name="Text" anchors="0 0 1 1" size="-48 0"> <Sample title="OK" row=".."/> </Object>
            </Object>
            """, "Button.xml");
        // The first use sets values of the button itself, the second a size, a value of an inner
        // object and a new child, the third nothing. The third would show if an earlier use had
        // changed the template.
        var form = Templates.Load("""
            <Object name="Form" anchors="0 0 1 1">
              <Object name="Yes" template="UI/Button" position="10 0"> <Sample title="Yes"/> </Object>
              <Object name="No" template="UI/Button" size="100 96"> <Object name="Text"> <Sample title="No"/> </Object> <Object name="Icon"/> </Object>
              <Object name="No" template="UI/Button"/>
            </Object>
            """, "Form.xml", (_, _) => button);

        // Text is 48 narrower than its button: 200 gives 152 and 100 gives 52. Icon has no Sample
        // and so is not listed.
        Assert.Equal(["Yes:Yes 200", "Text:OK 152", "No:OK 100", "Text:No 52", "No:OK 200", "Text:OK 152"], Below(form));
        // Two children are called No; the path leads to the first, whose text was changed.
        var text = form.Transform.FindChild("No/Text")!;
        Assert.Same(text, text.Parent!.SceneObject.Get<Sample>()!.First);
        Assert.Same(text.Parent.SceneObject.Get<Sample>(), text.SceneObject.Get<Sample>()!.Row);
        // Count and layer were set in the button only and are kept by the use.
        Assert.Equal((1, Layers.Ui, true), (text.Parent.SceneObject.Get<Sample>()!.Count, text.SceneObject.Layer, text.SceneObject.IsTemplate));
        Assert.Equal(["Button:OK 200", "Text:OK 152"], Below(button));

        // Lists each Sample from the object downwards, parents before their children, with object
        // name, title and resulting width.
        static IEnumerable<string> Below(SceneObject from)
        {
            var samples = new List<Sample>();
            from.GetAllBelow(samples);
            return samples.Select(sample => $"{sample.SceneObject.Name}:{sample.Title} {((RectTransform)sample.Transform).Rect.Width}");
        }
    }

    [Fact]
    public void ACheckListsEveryErrorWithItsPlace()
    {
        // Check goes on after an error and collects them all. Its function knows no other file, so
        // each reference to one fails. The result is sorted so that the order of the search
        // doesn't matter.
        var errors = Templates.Check("""
            <Object name="Form" colour="red">
              <Sample titel="x" count="many" mode="Sideways" first="Nowhere" row="Body"/>
              <Smaple/>
              <Object name="Body" size="1">
                <Animator controller="UI/None"/>
                <Needy/>
              </Object>
              <Object name="Button" template="UI/Buton"/>
            </Object>
            """, "UI/Form.xml", (_, _) => null).Select(error => error.ToString()).Order().ToArray();

        string[] expected =
        [
            "UI/Form.xml:1: Form: an object has no 'colour'",
            "UI/Form.xml:2: Form: 'Body' has no Sample",
            "UI/Form.xml:2: Form: 'Sideways' is none of Restart, BackAndForth",
            "UI/Form.xml:2: Form: 'many' is no Int32",
            "UI/Form.xml:2: Form: Sample has no setting 'titel'",
            "UI/Form.xml:2: Form: there is neither an object nor a template 'Nowhere'",
            "UI/Form.xml:3: Form: there is no component Smaple",
            "UI/Form.xml:4: Form/Body: '1' should be 2 numbers with blanks between them",
            "UI/Form.xml:5: Form/Body: there is no AnimatorController 'UI/None'",
            "UI/Form.xml:6: Form/Body: Needy needs 'Target'",
            "UI/Form.xml:8: Button: there is no template 'UI/Buton'",
        ];
        Assert.Equal(expected, errors);
        // Load throws where Check would list, and text that is no valid XML is also reported with
        // its line.
        Assert.StartsWith("Broken.xml:2:", Assert.Throws<TemplateException>(() => Templates.Load("<Object>\n<a></b>", "Broken.xml")).Message);
    }

    /// <summary>
    /// No component but a plain group of settings, written as an element inside the component's
    /// own.
    /// </summary>
    public sealed class Look
    {
        [Setting] public int Size { get; set; }
        [Setting] public SceneObject? Target { get; set; }
        [Setting] public Color Tint { get; set; } = Color.White;
    }

    public sealed class Sample : Component
    {
        [Setting] public bool On;
        [Setting] public int Count;
        [Setting] public float Ratio;
        [Setting] public string Title = "";
        [Setting] public string Long = "";
        [Setting] public int? Optional;
        [Setting] public LoopKind Mode;
        [Setting] public Vector2 Two;
        [Setting] public Vector4 Four;
        [Setting] public Color Tint;
        [Setting] public Rect Area;
        [Setting] public SceneObject? Itself;
        [Setting] public Transform? First { get; set; }
        [Setting] public Sample? Row;
        [Setting] public SceneObject[] Rows = [];
        [Setting] public int[] Numbers = [];
        [Setting] public List<string> Names = [];
        /// <summary>
        /// The setter is private, yet the template fills the group: settings are not bound to
        /// public access.
        /// </summary>
        [Setting] public Look Look { get; private set; } = new();
        [Setting] public List<Look> Looks = [];
        /// <summary>
        /// Without the Setting attribute, so neither a template nor a copy carries it over: each
        /// object counts its own wakes.
        /// </summary>
        public int Wakes;

        protected override void OnWake() => Wakes++;
    }

    public sealed class Needy : Component
    {
        /// <summary>
        /// Left out in the template above, which Check must report.
        /// </summary>
        [Setting(Required = true)] public SceneObject? Target;
    }
}
