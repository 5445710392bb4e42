using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>In the room the camera turns to the characters who are talking, and back.</summary>
public sealed partial class TalkManager
{
    private const float Towards = 0.75f, Back = 0.25f;

    [Scene] public float TargetFov = 40;

    private readonly Behavior<CameraTarget> _camera = new();
    private CameraTarget _rest = new();

    public Camera? MainCamera { get; set; }
    public Camera? UICamera { get; set; }
    /// <summary>The camera looks at a group.</summary>
    public bool IsTargeting { get; private set; }
    public bool IsTargetTalking => IsTalking && IsTargeting;

    private CameraTarget Present => new() { Rotation = MainCamera!.Transform.Rotation, FOV = MainCamera.Fov };

    private void MoveCameraTarget(Vector3 place)
    {
        if (MainCamera == null) return;
        // While it is still on its way back, its present position isn't the resting position.
        if (!_camera.IsRun) _rest = Present;
        _camera.Start(Present, new() { Rotation = Facing(place - MainCamera.Transform.Position), FOV = TargetFov }, Towards, Look);
        IsTargeting = true;
    }

    private void ReturnCamera()
    {
        if (IsTargeting && MainCamera != null) _camera.Start(Present, _rest, Back, Look, () => IsTargeting = false);
    }

    private void Look()
    {
        if (MainCamera != null) (MainCamera.Transform.Rotation, MainCamera.Fov) = (_camera.C.Rotation, _camera.C.FOV);
    }

    /// <summary>Looks in a direction, upright.</summary>
    private static Quaternion Facing(Vector3 way) => way.LengthSquared() < 1e-6f ? Quaternion.Identity : Turn.Towards(way, Vector3.UnitY);
}
