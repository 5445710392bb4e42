namespace Client.Scenes.Menus;

/// <summary>Takes a camera through three views. A clip animates a single number.</summary>
public sealed class HomeAnimationControlBehaviour : Component
{
    public const float End = 2;

    private HomeView _from, _via, _to;
    private Camera? _camera;
    private float _way;

    /// <summary>The camera's progress: 0 at the first view, 1 at the middle one, 2 at the last.</summary>
    [Scene]
    public float Way
    {
        get => _way;
        set
        {
            _way = value;
            Look();
        }
    }

    /// <summary>A view that is null stays as it was.</summary>
    public void Setup(Camera camera, HomeView? from, HomeView? via, HomeView? to) =>
        (_camera, _from, _via, _to) = (camera, from ?? _from, via ?? _via, to ?? _to);

    /// <summary>Moves the camera to another place, from wherever it is now.</summary>
    public void Turn(HomeView? to)
    {
        if (_camera == null || to is not { } goal) return;
        _from = new(_camera.Transform.Position, _camera.Transform.Rotation, _camera.Fov);
        _via = new(
            Vector3.Lerp(_from.Position, goal.Position, 0.5f), Quaternion.Slerp(_from.Rotation, goal.Rotation, 0.5f),
            float.Lerp(_from.Fov, goal.Fov, 0.5f));
        _to = goal;
    }

    /// <summary>Places the camera on one curve through all three views: at the middle one it neither stops nor turns sharply.</summary>
    private void Look()
    {
        if (_camera == null) return;
        var (first, second, whole) = (_way, _way - 1, _way / End);
        _camera.Transform.Position = Vector3.Lerp(Vector3.Lerp(_from.Position, _via.Position, first), Vector3.Lerp(_via.Position, _to.Position, second), whole);
        _camera.Transform.Rotation = Quaternion.Slerp(
            Quaternion.Slerp(_from.Rotation, _via.Rotation, first), Quaternion.Slerp(_via.Rotation, _to.Rotation, second), whole);
        _camera.Fov = float.Lerp(float.Lerp(_from.Fov, _via.Fov, first), float.Lerp(_via.Fov, _to.Fov, second), whole);
    }
}
