/*
 * Gives access to forms by path through one shared instance. The typed GetForm looks for T on the
 * form's own scene object and passes on null when there is no form.
 */
using Framework;
using Hushery.Engine;

namespace UGUI;

/// <summary>Opens, sorts and closes the forms.</summary>
[HotPatchable]
public class CUIManager : CSingleton<CUIManager>
{
    public CUIForm? OpenForm(string formPath, bool useFormPool, bool useCameraRenderMode, bool bReopen) => null;

    public void CloseForm(string formPath) { }

    public CUIForm? GetForm(string formPath) => null;

    public T? GetForm<T>(string formPath) where T : class => GetForm(formPath)?.SceneObject.Get<T>();

    public void Update() { }

    public void LateUpdate() { }
}
