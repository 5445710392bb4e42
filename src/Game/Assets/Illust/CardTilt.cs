namespace Client.Scripts;

/// <summary>A card answers the finger: it sinks where it is touched, and light and foil run there.</summary>
public sealed class CardTilt : Component
{
    private const float Degrees = 20, Seconds = 0.09f, Still = 0.002f;

    /// <summary>How far beyond its edge a held card still follows the finger; 1 where the next card begins there.</summary>
    [Scene] private float _beyond = 1.6f;

    /// <summary>Whether the card looks for the finger; otherwise it comes to rest.</summary>
    public bool Follows { get; set; } = true;
    private RawImage? _picture;
    /// <summary>The tilt from -1 to 1 towards the right and upper edges, and how bright the light is.</summary>
    private Vector3 _lean;

    protected override void OnFrame()
    {
        var aim = Follows && Finger() is { } place ? new Vector3(place, 1) : Vector3.Zero;
        if (aim == Vector3.Zero && _lean == Vector3.Zero) return;
        _lean = Vector3.Lerp(_lean, aim, 1 - MathF.Exp(-Clock.RealDelta / Seconds));
        if (aim == Vector3.Zero && _lean.Length() < Still) _lean = Vector3.Zero;
        Transform.LocalAngles = new(_lean.Y * Degrees, -_lean.X * Degrees, 0);
        if (_picture == null) _picture = Object.All<RawImage>(Reach.Below, hidden: true).FirstOrDefault();
        if (_picture != null && _picture.Material != null) _picture.Material["_Tilt"] = new Vector4(_lean, 0);
    }

    /// <summary>Where a touch or the mouse is on the card; null if it isn't on it.</summary>
    private Vector2? Finger()
    {
        var finger = Input.Touches.Count > 0 ? Input.Touches[0].Position : Input.Hover;
        // Measured on the parent, which stays level: on the card itself, each tilt would move the finger.
        if (finger is not { } point || Input.PlaceOn(Transform.Parent!.Object, point) is not { } on) return null;
        var middle = Transform.LocalPosition;
        var part = (on - new Vector2(middle.X, middle.Y)) / (Transform.Size / 2);
        var reach = _lean == Vector3.Zero ? 1 : _beyond;
        return MathF.Abs(part.X) <= reach && MathF.Abs(part.Y) <= reach ? Vector2.Clamp(part, -Vector2.One, Vector2.One) : null;
    }
}
