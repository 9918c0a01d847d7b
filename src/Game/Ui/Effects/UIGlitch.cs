/*
 * Drives the glitch material from four strengths. Tweens started on waking swing jitter and colour
 * drift back and forth without end, while jump and shake change only when set from outside. Each
 * update turns the current strengths into shader values and writes them to mmm.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>Moves the values of a glitch material, so that the picture drawn with it jitters and its colours drift.</summary>
[ScriptVisible]
public class UIGlitch : Component
{
    private static readonly int jitterProperty = ShaderProperty.Id("_ScanLineJitter"), jumpProperty = ShaderProperty.Id("_VerticalJump"),
        shakeProperty = ShaderProperty.Id("_HorizontalShake"), driftProperty = ShaderProperty.Id("_ColorDrift");

    [Setting] public Material? mmm;
    [Setting] public float _scanLineJitter;
    [Setting] public float _verticalJump;
    [Setting] public float _horizontalShake;
    [Setting] public float _colorDrift;

    private float _verticalJumpTime;

    public float scanLineJitter { get => _scanLineJitter; set => _scanLineJitter = value; }
    public float verticalJump { get => _verticalJump; set => _verticalJump = value; }
    public float horizontalShake { get => _horizontalShake; set => _horizontalShake = value; }
    public float colorDrift { get => _colorDrift; set => _colorDrift = value; }

    protected override void OnWake()
    {
        // Swings between the value found on waking and 1, so the running tween also writes what
        // the property sets.
        Tweens.To(() => _scanLineJitter, value => _scanLineJitter = value, 1, 0.6f).SetLoops(-1, LoopKind.BackAndForth).SetTarget(this);
        Tweens.To(() => _colorDrift, value => _colorDrift = value, 0.1f, 1).SetLoops(-1, LoopKind.BackAndForth).SetTarget(this);
    }

    protected override void OnUpdate()
    {
        // Summing frame by frame keeps the phase continuous when _verticalJump changes.
        _verticalJumpTime += Time.FrameTime * _verticalJump * 11.3f;
        if (!mmm.Exists())
            return;

        // A jitter of 0.5 gives a displacement of 0.00825 and a threshold of 0.4; from about 0.83
        // on the threshold stays 0.
        var displacement = 0.002f + MathF.Pow(_scanLineJitter, 3) * 0.05f;
        var threshold = Math.Clamp(1 - _scanLineJitter * 1.2f, 0, 1);
        mmm.SetVector(jitterProperty, new Vector4(displacement, threshold, 0, 0));
        mmm.SetVector(jumpProperty, new Vector4(_verticalJump, _verticalJumpTime, 0, 0));
        mmm.SetFloat(shakeProperty, _horizontalShake * 0.2f);
        mmm.SetVector(driftProperty, new Vector4(_colorDrift * 0.04f, Time.GameTime * 606.11f, 0, 0));
    }
}
