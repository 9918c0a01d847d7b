/*
 * Eases the camera towards a point at an offset from the target. OnWake finds the camera,
 * SetTarget sets target and offset, and each cameraFollow call moves one step while acviteCamera
 * is on.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>Moves the main camera after a target.</summary>
public class BaseCameraFollow : Component
{
    private Transform? cameraTranform;
    private Transform? targetTranform;
    private Vector3 offsetPos;

    [Setting] public int smoothing = 4;
    [Setting] public bool acviteCamera;

    public bool ActiveCamera
    {
        get => acviteCamera;
        set => acviteCamera = value;
    }

    public Transform? MainCameraTrans() => cameraTranform;

    public void SetTarget(Transform? vTarget)
    {
        targetTranform = vTarget;
        if (cameraTranform.Exists() && targetTranform.Exists())
            offsetPos = new Vector3(0, 8, -4);
    }

    protected override void OnWake() => cameraTranform = SceneObject.Find("Main Camera")?.Transform;

    internal void cameraFollow()
    {
        // Lerp limits the fraction to 1, so a long frame does not overshoot: with smoothing 4, a
        // FrameTime of 0.02 covers 8 percent of the remaining way.
        if (acviteCamera && cameraTranform.Exists() && targetTranform.Exists())
            cameraTranform.Position = MathHelper.Lerp(cameraTranform.Position, targetTranform.Position + offsetPos, Time.FrameTime * smoothing);
    }
}
