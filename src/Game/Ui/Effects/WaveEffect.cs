/*
 * Draws the camera's picture through a wave material whose ring widens with time. Play only notes
 * the speed and the start; OnImage works out the distance from them for each picture.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>Sends a circular wave over the picture of the camera on its object.</summary>
[ScriptVisible]
public class WaveEffect : CameraEffect
{
    [Setting] public float distanceFactor = 60;
    [Setting] public float timeFactor = -30;
    [Setting] public float totalFactor = 1;
    [Setting] public float waveWidth = 0.3f;
    [Setting] public float waveSpeed = 0.3f;

    /// <summary>Where the wave starts, in fractions of the screen.</summary>
    [Setting] public Vector4 startPos = new(0.5f, 0.5f, 0, 0);

    private float waveStartTime;
    private Material? _material;

    public Material material => _material ??= EffectShader.NewMaterialOrPlain("Game/UI/Effect/Wave");

    public void Play(float speed)
    {
        waveSpeed = speed;
        // A new call during a wave starts it again from distance 0.
        waveStartTime = Time.GameTime;
    }

    protected override void OnImage(RenderTexture image, RenderTexture result)
    {
        // Settings are passed on with each picture, so a change shows in the next one.
        material.SetFloat("_distanceFactor", distanceFactor);
        material.SetFloat("_timeFactor", timeFactor);
        material.SetFloat("_totalFactor", totalFactor);
        material.SetFloat("_waveWidth", waveWidth);
        // At speed 0.3, the wave has come 0.6 far after two seconds.
        material.SetFloat("_curWaveDis", (Time.GameTime - waveStartTime) * waveSpeed);
        material.SetVector("_startPos", startPos);
        Drawing.Copy(image, result, material);
    }
}
