using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>
/// Finds a panel's parts among its own objects, hidden ones too. "A/B" is the child B of the part A.
/// What is missing is logged once and left out.
/// </summary>
public sealed class PanelParts(SceneObject panel, IReadOnlyList<AssignedPart>? assigned = null)
{
    private readonly HashSet<string> reported = [];

    public bool Has(string name) => Search(name) != null;

    public SceneObject? Find(string name) => Checked(Search(name), name);

    public T? Find<T>(string name) where T : class => Checked(Search(name)?.Get<T>(), name);

    public void SetActive(string name, bool active) => Find(name)?.ActiveSelf = active;

    /// <summary>Shows or hides the panel itself, together with its parent.</summary>
    public void SetActiveWithParent(bool active)
    {
        panel.ActiveSelf = active;
        panel.Transform.Parent?.SceneObject.ActiveSelf = active;
    }

    public void SetText(string name, string language, string? text) => Find<TrelvanCustomizedText>(name)?.SetTextCustom(language, text ?? "");

    public void SetSprite(string name, string? path) => Find<Image>(name)?.Sprite = path == null ? null : Resources.Load<Sprite>(path);

    /// <summary>Replaces all that the button did before.</summary>
    /// <param name="isDebounced">Hits that follow each other closely count once.</param>
    public void Wire(string name, Action? action, bool isDebounced = false)
    {
        if (Find<Button>(name) is not { } button) return;
        button.Clicked.Clear();
        if (action == null) return;
        if (isDebounced) AgainstShakeClickListener.AddListener(button, action);
        else button.Clicked.Add(action);
    }

    private SceneObject? Search(string name)
    {
        // A part may be asked for by its path, and is assigned by its name.
        if (assigned?.FirstOrDefault(part => ("/" + name).EndsWith("/" + part.Name, StringComparison.Ordinal))?.Target is { } target) return target;
        var slash = name.LastIndexOf('/');
        return slash < 0 ? panel.FindBelow(name) : Search(name[..slash])?.Transform.FindChild(name[(slash + 1)..])?.SceneObject;
    }

    private T? Checked<T>(T? found, string name) where T : class
    {
        // Into the runtime's log: the game switches the SDK's off.
        if (found == null && reported.Add(name)) Log.Error($"{panel.Path} has no {typeof(T).Name} '{name}'");
        return found;
    }
}
