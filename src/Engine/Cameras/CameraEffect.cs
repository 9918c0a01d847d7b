namespace Hushery.Engine;

/// <summary>Takes the image that the camera on its object has drawn and hands on another.</summary>
public abstract class CameraEffect : Component
{
    /// <summary>Draws into <paramref name="result"/>, usually by <see cref="Drawing.Copy"/> with a material.</summary>
    protected internal abstract void OnImage(RenderTexture image, RenderTexture result);
}
