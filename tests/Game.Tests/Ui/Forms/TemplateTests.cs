/*
 * Checks every object template in the content folder, and proves with deliberately damaged ones
 * that the check notices a loss. Check works in stages: it reads the text, looks at the rules for
 * forms, tips and bindings, and at last wakes a copy and collects the errors that the components
 * log. The result is a list of messages, empty for a whole template.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using UGUI;

namespace Hushery.Game.Tests.Ui.Forms;

public class TemplateTests : CoreTest
{
    private static readonly string content = Path.Combine(AppContext.BaseDirectory, "content");
    /// <summary>
    /// Collects the form paths from the public fields of UIFormName by reflection. The cast
    /// requires each of these fields to hold a string. Templates at these paths have to meet the
    /// stricter rules for forms.
    /// </summary>
    private static readonly HashSet<string> formPaths =
        [.. typeof(UIFormName).GetFields().Select(field => (string)field.GetValue(null)!).Where(path => path.Contains("/Canvas_"))];

    [Fact]
    public void AllTemplatesAreWhole()
    {
        // The first scene asks for the device's id as it wakes.
        NativeStandIns.Register();
        // Paths lose their extension and get forward slashes, or they would not match those in
        // formPaths. Files that don't begin with "<Object" are left out.
        var mistakes = Directory.EnumerateFiles(content, "*.xml", SearchOption.AllDirectories)
            .Select(file => (Path: Path.ChangeExtension(Path.GetRelativePath(content, file), null).Replace('\\', '/'), Text: File.ReadAllText(file)))
            .Where(file => file.Text.StartsWith("<Object"))
            .SelectMany(file => Check(file.Path, file.Text));
        Assert.Empty(mistakes);
    }

    [Theory]
    [InlineData("Canvas_AlertForm", """ txtTitle="Dialog/Frame/Card/Title" """, "AlertForm needs 'TxtTitle'")]
    [InlineData("Canvas_AlertForm", "<Raycaster/>", "a form has a Raycaster")]
    [InlineData("Canvas_Loading", """name="BtnRefresh" """, "MaintenancePanel has no child 'BtnRefresh'")]
    public void WhatIsTakenOutIsFound(string form, string part, string expected)
    {
        var path = "UI/UIFormPrefab/" + form;
        var text = File.ReadAllText(Path.Combine(content, path + ".xml"));
        // The spaces keep a quote at the end of a part apart from the raw string's own quotes;
        // they don't belong to the template.
        part = part.Trim();
        // Without this, a part that no longer occurs would leave the text unchanged and the row
        // would test nothing.
        Assert.Contains(part, text);
        Assert.Contains(Check(path, text.Replace(part, "")), mistake => mistake.Contains(form) && mistake.Contains(expected));
    }

    /// <summary>Reads a template, then wakes a copy with all its objects active: what its components miss, they log.</summary>
    private static List<string> Check(string path, string text)
    {
        var mistakes = Templates.Check(text, path).Select(mistake => mistake.ToString()!).ToList();
        // The later stages need a template that loads, so mistakes in the text end the check here.
        if (mistakes.Count > 0)
            return mistakes;

        var template = Templates.Load(text, path);
        var transforms = new List<Transform>();
        template.GetAllBelow(transforms);
        if (formPaths.Contains(path))
        {
            Type[] needed = [typeof(Canvas), typeof(CanvasScaler), typeof(Raycaster), typeof(CUIForm)];
            // Compares the exact type: a missing component counts as a mistake, and so does one of
            // a derived class.
            mistakes.AddRange(needed.Where(type => template.Get(type)?.GetType() != type).Select(type => $"{path}: a form has a {type.Name}"));
            mistakes.AddRange(transforms.Where(at => at.SceneObject.Layer != Layers.Ui).Select(at => $"{path}: {at.SceneObject.Path} isn't on the layer of the interface"));
        }

        // The pattern doesn't match null, so templates without a UITipsMgr pass.
        if (template.Get<UITipsMgr>() is { itemTemplate.Length: not 3 })
            mistakes.Add($"{path}: UITipsMgr needs three item templates");
        var bindings = new List<UIBinding>();
        template.GetAllBelow(bindings);
        // Names are looked at within one binding; two bindings may use the same name.
        mistakes.AddRange(bindings.SelectMany(binding => binding.metas.GroupBy(meta => meta._name).Where(same => same.Count() > 1)
            .Select(same => $"{path}: UIBinding of {binding.SceneObject.Path} has '{same.Key}' twice")));

        // Done before copying, so that components on objects the template keeps inactive wake as
        // well and can report what they lack.
        foreach (var transform in transforms)
            transform.SceneObject.ActiveSelf = true;
        var log = new Errors();
        // The sink listens just while the copy is made and destroyed, so the errors caught belong
        // to this template.
        Log.AddSink(log);
        SceneObject.Copy(template, null).DestroyNow();
        Log.RemoveSink(log);
        return [.. mistakes, .. log];
    }

    private sealed class Errors : List<string>, ILogSink
    {
        public void Write(in LogLine line)
        {
            // Lines below the level of an error are ignored; they don't make a template faulty.
            if (line.Level >= LogLevel.Error)
                Add(line.Text);
        }
    }
}
