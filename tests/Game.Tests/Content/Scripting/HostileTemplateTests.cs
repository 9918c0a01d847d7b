/*
 * Checks that a script written into a bundle's form is not run, in either kind of build. A form
 * whose UILua part points at the text `stolen = true` is packed into a bundle, loaded back,
 * animated and submitted, and the global `stolen` must still be nil afterwards. HostTest supplies
 * the script host, and the bundle lies in a temporary folder that Dispose deletes.
 */
using System.Text;
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>A bundle is not signed, so whatever its templates hold may come from anybody.</summary>
public sealed class HostileTemplateTests : HostTest
{
    /// <summary>
    /// The dot names the form itself, so its own button is wired to both closing and running. The
    /// placeholder takes the path of the animator's controller.
    /// </summary>
    private const string Console = """
        <Object name="Form" size="9 9">
          <Button/> <UILua btnClose="." btnRun="." btnLog="Log" inScript="Text"/> <Animator controller="{0}"/>
          <Object name="Log"> <Button/> </Object> <Object name="Text"> <InputField text="stolen = true"/> </Object>
        </Object>
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, true);
        GC.SuppressFinalize(this);
    }

    [Theory]
    [InlineData(false, "Assets/Clips")]
    [InlineData(true, "")]
    public void ItsOwnScriptNeverRuns(bool isDebugBuild, string clips)
    {
        Start();
        RunKind.Current = new RunKind(HasLocalServices: false, isDebugBuild);
        // The clip's events call SetUp and Press by name at 0 and 0.1, within the single step of 1
        // below.
        var form = Load(
            ("Form.xml", string.Format(Console, clips)),
            ("Clips.animator.xml", """
                <Animator initial="Run">
                  <State name="Run" clip="Run"/> <Clip name="Run" length="1"> <Event time="0" call="SetUp"/> <Event time="0.1" call="Press"/> </Clip>
                </Animator>
                """));
        if (form != null)
        {
            var shown = SceneObject.Copy(form, null);
            Loop.Step(1);
            shown.Get<Button>()!.OnSubmit(new PointerEvent());
        }

        Assert.Equal("nil", Print("return stolen"));
        // Naming a controller must make the load give null; without one the form loads and the
        // button is really submitted.
        Assert.Equal(clips.Length > 0, form == null);
    }

    private SceneObject? Load(params (string Source, string Text)[] files)
    {
        var path = Path.Combine(folder, "hostile.ab");
        using (var packed = File.Create(path))
        {
            BundleFormat.Write(packed, "hostile", [], files.Select(file =>
            {
                var data = Encoding.UTF8.GetBytes(file.Text);
                return new BundleEntry(BundleFormat.AssetPath("Assets/" + file.Source, data), data);
            }));
        }

        // What was packed as Assets/Form.xml is asked for as a prefab, in small letters; AssetPath
        // makes that path from the name and the data.
        return (SceneObject?)Bundle.Open(path)!.Load("assets/form.prefab", typeof(SceneObject));
    }
}
