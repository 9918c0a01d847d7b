/*
 * Lets tests write forms as text and open them through the real CUIManager. The constructor adds
 * the given templates as a resource source, so OpenForm loads them by path like other resources.
 * Open and Give fill that source, Step runs one whole frame, and a Witness on the form keeps the
 * calls it gets in order. Closing, hiding and sorting are carried out in a step, so tests step
 * before they look at the results.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using UGUI;

namespace Hushery.Game.Tests.Ui.Forms;

/// <summary>Forms of given settings, opened by the real manager.</summary>
public abstract class FormTest : CoreTest
{
    private readonly GivenForms given = new();

    protected FormTest() => Resources.AddSource(given);

    protected static CUIManager Manager => CUIManager.Instance;

    /// <summary>The paths of all forms, the topmost last.</summary>
    protected static string Listed => string.Join(" ", Manager.GetForms().Select(form => form.m_formPath));

    /// <summary>Opens the form of a path; the first time with these settings.</summary>
    protected CUIForm Open(string path, string settings = "m_isModal='false'", bool pooled = false, bool camera = true, bool again = false)
    {
        // TryAdd leaves a template that is already there, so a form set up with Give can be opened
        // through here too, and settings passed later for the same path have no effect.
        given.TryAdd(path, $"<Object layer='UI'> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm {settings}/> <Witness/> </Object>");
        return Manager.OpenForm(path, pooled, camera, again)!;
    }

    protected void Give(string path, string template) => given[path] = template;

    /// <summary>
    /// The engine's frame runs between the manager's two passes; a test that needs a frame without
    /// them calls Loop.Step itself.
    /// </summary>
    protected static void Step(float seconds = 0.02f)
    {
        Manager.Update();
        Loop.Step(seconds);
        Manager.LateUpdate();
    }

    private sealed class GivenForms : Dictionary<string, string>, IResourceSource
    {
        /// <summary>
        /// Paths compare without regard to case, so "SHELF" finds the template given as "Shelf".
        /// </summary>
        public GivenForms() : base(StringComparer.OrdinalIgnoreCase) { }

        /// <summary>
        /// Answers requests for a SceneObject; another type or an unknown path gives null.
        /// </summary>
        public EngineObject? Load(string path, Type type) =>
            type == typeof(SceneObject) && TryGetValue(path, out var template) ? Templates.Load(template, path) : null;
    }
}

/// <summary>Writes down what its form tells it.</summary>
public class Witness : BaseUIForm
{
    private readonly List<string> told = [];

    public string Told => string.Join(" ", told);

    public Action WhenHidden { get; set; } = static () => { };

    public override void Initialize(CUIForm? formScript)
    {
        // The flag is read before the base call, so a form that comes back from the pool already
        // initialized doesn't write "init" a second time.
        if (!m_isInitialized)
            told.Add("init");
        base.Initialize(formScript);
    }

    public override void OnOpen()
    {
        told.Add("open");
        base.OnOpen();
    }

    public override void OnClose()
    {
        told.Add("close");
        base.OnClose();
    }

    public override void OnHide()
    {
        told.Add("hide");
        // Runs after the entry is written, so "hide" is in the record even when the action removes
        // this witness.
        WhenHidden();
    }

    public override void OnAppear() => told.Add("appear");
}
