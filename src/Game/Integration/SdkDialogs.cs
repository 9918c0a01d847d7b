using Hushery.Engine;

/// <summary>Puts copies of the SDK's dialogs on its canvas, which stays above all forms.</summary>
public class SdkDialogs : Component
{
    [Setting] public List<SceneObject> Dialogs = [];

    protected override void OnWake()
    {
        SceneObject.Keep();
        foreach (var dialog in Dialogs)
            SceneObject.Copy(dialog, Transform);
    }
}
