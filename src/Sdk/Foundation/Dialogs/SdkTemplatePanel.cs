using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Foundation;

/// <summary>A panel on a template of the app's, whose parts it finds by name, fills and wires at each showing.</summary>
public abstract class SdkTemplatePanel(string tag) : SdkPanelBase
{
    public const string YellowG = "YellowG", MagicBlue = "MagicBlue";

    protected TrelvanI18N? i18n;
    private TrelvanBehaviourLifeCycleInterface? lifeCycle;

    [Setting] public List<AssignedPart> Assigned { get; set; } = [];

    public string Version { get; private set; } = "0.6.0";

    public string Style { get; private set; } = YellowG;

    /// <summary>While the exit plays, no button acts.</summary>
    protected bool IsLeaving { get; set; }

    protected PanelParts Parts => field ??= new PanelParts(SceneObject, Assigned);

    /// <summary>The text source that was set, or else the SDK's own.</summary>
    protected TrelvanI18N Texts => i18n ?? ModulesManager.ShareInstance().GetI18N();

    protected Animator? Animator => SceneObject.Get<Animator>();

    public void SetI18N(TrelvanI18N? source) => i18n = source;

    public void SetLifeCycle(TrelvanBehaviourLifeCycleInterface? hooks) => lifeCycle = hooks;

    public override bool CanClose() => true;

    public override bool HasChildDialog() => false;

    protected void ReadTemplate()
    {
        Version = Parts.Find<Label>("TemplatesVersion")?.Text ?? Version;
        Style = Parts.Find<Label>("StyleType")?.Text ?? Style;
        Trace($"version:{Version} type:{Style}");
    }

    protected void SetText(string name, string? text) => Parts.SetText(name, Texts.CurrentLanguage(), text);

    protected void Translate(string name, string key) => SetText(name, Texts.GetString(key));

    /// <inheritdoc cref="PanelParts.Wire"/>
    protected void Wire(string name, Action action, bool isDebounced = false) => Parts.Wire(name, () =>
    {
        if (!IsLeaving) action();
    }, isDebounced);

    protected void TellPrepared() => Tell(() => lifeCycle?.OnPrepared());

    protected void TellShown() => Tell(() => lifeCycle?.OnShow());

    protected void TellDismissed() => Tell(() => lifeCycle?.OnDismiss());

    /// <summary>Runs an action of the panel's owner, if there is one.</summary>
    protected static void Tell(Action? action) => GameCall.Run(() => action?.Invoke());

    protected void Trace(string message) => UniformLogger.Info(tag, message);
}
