namespace Hushery.Engine;

/// <summary>What a renderer keeps on the graphics device for an object of the engine.</summary>
public abstract class DeviceResource
{
    /// <summary>Gives it back to the device. Called on the main thread, once.</summary>
    public abstract void Free();
}
