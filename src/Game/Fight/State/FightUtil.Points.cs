namespace Client.Scenes.Fight;

/// <summary>Between the screen and the board: points, and how a dragged card tilts. Target points have their origin in the screen's middle.</summary>
public static partial class FightUtil
{
    private static Vector3 HalfScreen => Director.TargetScreenSize / 2;

    /// <summary>The distance at which 100 px are one unit of the board.</summary>
    public static float EqualMagnitudeDistanceTo(Camera camera) => camera.ScreenDistance;
    public static float ScaleToMagnitudeDistance(float scale, Camera camera) => EqualMagnitudeDistanceTo(camera) / scale;
    public static float MagnitudeDistanceToScale(float distance, Camera camera) => EqualMagnitudeDistanceTo(camera) / distance;

    /// <summary>On the plane that faces the camera where things have this scale; 0 stands for 1.</summary>
    public static Vector3 NativeToWorldPoint(Vector3 point, Camera camera, float scale)
    {
        var middle = camera.Transform.Position + camera.Forward * ScaleToMagnitudeDistance(scale == 0 ? 1 : scale, camera);
        return Meet(camera, point, middle, camera.Forward);
    }

    public static Vector3 TargetToWorldPoint(Vector3 point, Camera camera, float scale) =>
        NativeToWorldPoint(Director.TargetToNativeScreenPosition(point + HalfScreen), camera, scale);

    /// <summary>On the horizontal plane at this height.</summary>
    public static Vector3 NativeToContourWorldPoint(Vector3 point, Camera camera, float height) =>
        Meet(camera, point with { Z = 1 }, Vector3.UnitY * height, Vector3.UnitY);

    public static Vector3 WorldToNativePoint(Vector3 point, Camera camera) => camera.ToScreen(point);

    public static Vector3 WorldToTargetPoint(Vector3 point, Camera camera, bool clamp) =>
        Director.NativeToTargetScreenPosition(WorldToNativePoint(point, camera), clamp) - HalfScreen;

    /// <summary>Where the line from the camera through a point of the screen meets a plane; one that runs along the plane stays at the camera.</summary>
    private static Vector3 Meet(Camera camera, Vector3 point, Vector3 onPlane, Vector3 normal)
    {
        var from = camera.Transform.Position;
        var way = camera.ToWorld(point) - from;
        var slope = Vector3.Dot(way, normal);
        return MathF.Abs(slope) < 1e-6f ? from : from + way * (Vector3.Dot(onPlane - from, normal) / slope);
    }

    public static Quaternion CalcTiltRotationWithInertia(Vector3 displacement) =>
        Turn.FromAngles(new(-20 * Step(displacement.Y), 30 * Step(displacement.X), 0));

    /// <summary>Turns towards that tilt, by at most this many degrees.</summary>
    public static Quaternion GetTiltRotationWithInertia(Quaternion current, Vector3 displacement, float degrees)
    {
        var tilted = CalcTiltRotationWithInertia(displacement);
        var way = 2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(current, tilted)))) * 180 / MathF.PI;
        return way <= degrees ? tilted : Quaternion.Slerp(current, tilted, degrees / way);
    }

    private static int Step(float distance) => distance < -1 ? -1 : distance > 1 ? 1 : 0;
}
