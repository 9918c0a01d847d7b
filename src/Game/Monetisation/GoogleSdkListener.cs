using Hushery.Engine;

/// <summary>Hears the native store, which sends its messages to the object of this name.</summary>
public class GoogleSdkListener : Component
{
    private const string ReceiverName = "GoogleSdk";

    protected override void OnWake()
    {
        SceneObject.Name = ReceiverName;
        SceneObject.Keep();
    }
}
