namespace Client.Scenes.Fight;

/// <summary>Paths from one point to another. Height follows a curve of its own, so that cards seem to be lifted and laid down.</summary>
public abstract partial class CardTweener
{
    public static float Ease1(Ease ease, float a, float b, float t) => a + (b - a) * Tween.At(ease, t);
    protected static Vector3 Along(Ease ease, Vector3 a, Vector3 b, float t) => Vector3.Lerp(a, b, Tween.At(ease, t));

    public static Vector3 InCircXYZ(Vector3 a, Vector3 b, float t) => Along(Ease.InCirc, a, b, t);
    public static Vector3 OutCircXYZ(Vector3 a, Vector3 b, float t) => Along(Ease.OutCirc, a, b, t);
    public static Vector3 InOutCircXYZ(Vector3 a, Vector3 b, float t) => Along(Ease.InOutCirc, a, b, t);

    /// <summary>The old name says linear; it has always been this curve.</summary>
    public static Vector3 OutBackXYLerpZ(Vector3 a, Vector3 b, float t) => Apart(Ease.OutBack, Ease.OutCubic, a, b, t);
    public static Vector3 OutCircXYOutBackZ(Vector3 a, Vector3 b, float t) => Apart(Ease.OutCirc, Ease.OutBack, a, b, t);
    public static Vector3 OutBounceXYLerpZ(Vector3 a, Vector3 b, float t) => Apart(Ease.OutBounce, Ease.Linear, a, b, t);
    public static Vector3 OutSineXYAndLeapZ(Vector3 a, Vector3 b, float t) => Apart(Ease.OutSine, Ease.Linear, a, b, t);
    public static Vector3 LerpXYAndCubicZ(Vector3 a, Vector3 b, float t) => Apart(Ease.Linear, Ease.OutCubic, a, b, t);

    public static Vector2 LerpMoveTo(Vector2 a, Vector2 b, float t) => new(Ease1(Ease.OutQuart, a.X, b.X, t), Ease1(Ease.OutCubic, a.Y, b.Y, t));

    public static Vector3 TargetToWorldPoint(Vector3 point, Camera camera, float scale) => FightUtil.TargetToWorldPoint(point, camera, scale);
    public static Vector3 WorldToTargetPoint(Vector3 point, Camera camera, bool clamp = false) => FightUtil.WorldToTargetPoint(point, camera, clamp);
    public static Vector3 NativeToWorldPoint(Vector3 point, Camera camera, float scale) => FightUtil.NativeToWorldPoint(point, camera, scale);
    public static Vector3 WorldToNativePoint(Vector3 point, Camera camera) => FightUtil.WorldToNativePoint(point, camera);

    private static Vector3 Apart(Ease across, Ease up, Vector3 a, Vector3 b, float t) => Along(across, a, b, t) with { Z = Ease1(up, a.Z, b.Z, t) };
}
