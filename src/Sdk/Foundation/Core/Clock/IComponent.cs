namespace Trelvan.SDK.Core;

/// <summary>A part that lives as long as the SDK is initialised.</summary>
public interface IComponent
{
    /// <summary>Before the first configuration is loaded.</summary>
    void OnPreInit();

    void OnDestroy();
}
