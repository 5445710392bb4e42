namespace Client.Scenes.Fight;

/// <summary>The board's camera.</summary>
public sealed partial class ModelFight
{
    [Scene] public CameraController? CameraControl;
    public CameraAngleType CameraAngle => CameraControl?.Angle ?? CameraAngleType.Default;
    public float CameraRatio => CameraControl?.Ratio ?? 1;
    public bool IsCameraBusy => CameraControl?.IsBusy == true;
    public bool IsCameraIdle => !IsCameraBusy;

    /// <summary>True if the camera has begun to move.</summary>
    public bool SetCameraAngle(CameraAngleType angle, float duration) => CameraControl?.SetAngleIndex(angle, duration / Context.TimeScale) == true;

    public void ResetCameraAngleByPhase(float duration) => CameraControl?.SetAngleByPhase(Context, duration);
    public void ToggleCameraAngle() => CameraControl?.ToggleAngle();
    public void ShakeCamera() => CameraControl?.Shake();
    public void ShakeCamera(float weight) => CameraControl?.Shake(CameraShake.Normal_Big, 0, weight);
    public void ShakeCamera(CameraShake shake, float overrideDuration) => CameraControl?.Shake(shake, overrideDuration);
}
