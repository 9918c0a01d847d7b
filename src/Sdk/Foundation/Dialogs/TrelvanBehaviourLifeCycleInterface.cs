namespace Trelvan.SDK.Foundation;

/// <summary>The hooks of whoever shows one of the SDK's panels.</summary>
public interface TrelvanBehaviourLifeCycleInterface
{
    void OnPrepared();

    void OnShow();

    void OnDismiss();
}
