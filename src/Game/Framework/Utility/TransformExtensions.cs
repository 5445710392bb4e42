using Plinth.UI;

public static class TransformExtensions
{
    public static SRT ToLocalSRT(this Transform t) =>
        new() { position = t.LocalPosition, angle = t.LocalAngles, scale = t.LocalScale, rotation = t.LocalRotation };
    public static SRT ToSRT(this Transform t) => new() { position = t.Position, angle = t.Angles, scale = t.Scale, rotation = t.Rotation };

    /// <summary>Takes the angles, not the quaternion.</summary>
    public static void FromLocalSRT(this Transform t, SRT srt)
    {
        t.LocalPosition = srt.position;
        t.LocalScale = srt.scale;
        t.LocalAngles = srt.angle;
    }

    /// <summary>The object and all above it are active.</summary>
    public static bool GetActive(this SceneObject o) => o.Showing;

    /// <summary>Calls the nearest component of that kind above, leaving out the transform's own object.</summary>
    public static void ExecuteParentEventSystemHandler<T>(this Transform t, Action<T> action) where T : class
    {
        var found = t.Parent?.Object.All<T>(Reach.Above, hidden: true).FirstOrDefault();
        if (found != null) action(found);
    }
}
