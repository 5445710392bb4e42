namespace Client.Scripts;

/// <summary>The rule by which a sheet of a figure bends.</summary>
public enum PuppetPart { Body, Neck, Head, Hair, Front, Arm, Raised, RaisedBehind, Thing, ThingBehind, Grip, GripBehind, Finger, FingerBehind }

/// <summary>
/// Where each point of a figure moves in a pose. Points are measured in heads from the bridge of the nose, y down.
/// All sheets bend by the same few rules, so what touches at rest always touches: there are no joints.
/// A head turns like a dome: its centre moves, its outline stays.
/// </summary>
public sealed class PuppetShape
{
    /// <summary>From the figure's centre up to the bridge of the nose, and the size of a head, in design pixels.</summary>
    public const float Eyes = 106, HeadSize = 213;
    private const float Hem = 2.5f, Waist = 1.9f, FaceDepth = 0.42f;
    /// <summary>How far the arm has been raised when it changes from behind the body to in front of it.</summary>
    private const float Before = 0.55f;
    /// <summary>If it bowed lower, the hair in front would slip off the crown, which stays where it is.</summary>
    private const float Bowed = 0.14f;
    private static readonly Vector2 Nape = new(0, 0.5f), Shoulder = new(0.68f, 0.9f), Elbow = new(1.1f, 0.62f);

    private Vector2 _turn, _nod, _tilt;

    public PuppetPose Pose { get; private set; }
    public PuppetTouch Touch { get; } = new();
    /// <summary>How far hair lags behind the head.</summary>
    public float Swing { get; private set; }

    public void Take(in PuppetPose pose, float swing)
    {
        (Pose, Swing) = (pose, swing);
        (_turn, _nod, _tilt) = (Around(pose.Turn * 0.62f), Around(pose.Nod * (pose.Nod > 0 ? Bowed : 0.4f)), Around(pose.Tilt * 0.24f + pose.Turn * 0.05f));
    }

    /// <summary>The raised arm comes from behind the back and ends in front of the shoulder; the hanging one makes room.</summary>
    public bool Hides(PuppetPart part, bool right) => part switch
    {
        PuppetPart.RaisedBehind => Pose.Arm < 0.04f,
        PuppetPart.Raised => Pose.Arm < Before,
        PuppetPart.ThingBehind or PuppetPart.GripBehind => Pose.Hand != 1 || Pose.Arm < 0.04f,
        PuppetPart.Thing or PuppetPart.Grip => Pose.Hand != 1 || Pose.Arm < Before,
        PuppetPart.FingerBehind => Pose.Hand != 2 || Pose.Arm < 0.04f,
        PuppetPart.Finger => Pose.Hand != 2 || Pose.Arm < Before,
        PuppetPart.Arm => right && Pose.Arm > 0.5f,
        _ => false,
    };

    public Vector2 Move(PuppetPart part, Vector2 p) => part switch
    {
        PuppetPart.Head => Face(p),
        PuppetPart.Neck => Body(Vector2.Lerp(Head(p, 0.1f), p, Ramp(p.Y, 0.3f, 0.62f))),
        PuppetPart.Hair => Hang(p, -0.26f),
        PuppetPart.Front => Hang(p, FaceDepth + 0.05f),
        PuppetPart.Arm => Body(Hanging(p)),
        >= PuppetPart.Raised => Body(Raised(p)),
        _ => Body(p),
    };

    /// <summary>A point of the face; parts that stand out, such as the nose, move more.</summary>
    public Vector2 Face(Vector2 p, float outwards = 0) => Body(Head(p, FaceDepth + outwards));

    private Vector2 Head(Vector2 p, float depth)
    {
        // Hats and horns are wider.
        var (across, down) = (p.X / (0.74f + 0.3f * Ramp(-p.Y, 0.35f, 0.9f)), MathF.Max(0, p.Y + 0.2f) / 0.95f);
        var dome = MathF.Max(0, 1 - across * across) * MathF.Max(0, 1 - down * down);
        var z = depth * dome * MathF.Sqrt(dome);
        var bows = Pose.Nod > 0 ? MathF.Max(0, z) : z;
        var turned = new Vector2(p.X * _turn.X + z * _turn.Y + 0.07f * Pose.Turn, p.Y + bows * _nod.Y + 0.03f * Pose.Nod);
        return Nape + Rotate(turned - Nape, _tilt);
    }

    /// <summary>Long hair rests on the shoulders and lags behind; so do horns and hats above.</summary>
    private Vector2 Hang(Vector2 p, float depth)
    {
        var (below, above) = (MathF.Max(0, p.Y - 0.15f), MathF.Max(0, -0.85f - p.Y));
        var place = Vector2.Lerp(Head(p, depth), p, 0.8f * Ramp(p.Y, 0.35f, 1.2f));
        return Body(place + new Vector2(Swing * (below * below * 0.5f + above * 0.35f), 0));
    }

    /// <summary>The body leans from its hem upwards, and breathes in the chest.</summary>
    private Vector2 Body(Vector2 p)
    {
        var height = MathF.Max(0, Hem - p.Y);
        var bent = MathF.Min(height, Waist);
        var slope = 0.18f * Pose.Lean * bent / Waist;
        var chest = MathF.Max(0, 1 - MathF.Pow((p.Y - 1.05f) / 0.65f, 2));
        var twist = 0.09f * Pose.Turn * MathF.Max(0, 1 - p.X * p.X) * chest;
        // The shoulders rise, while the neck stays.
        var shoulders = 0.11f * Pose.Shrug * Ramp(MathF.Abs(p.X), 0.2f, 0.6f) * Ramp(-p.Y, -2, -1.2f) * Ramp(p.Y, 0.2f, 0.7f);
        var x = p.X * (1 + 0.016f * Pose.Breath * chest) + slope * (height - bent / 2) + twist;
        var y = p.Y + p.X * slope - 0.02f * Pose.Breath * Ramp(-p.Y, -2.3f, -0.9f) - shoulders;
        return Touch.Move(new(x, y));
    }

    /// <summary>While the other arm comes up, this one moves behind the back.</summary>
    private Vector2 Hanging(Vector2 p)
    {
        var side = MathF.Sign(p.X);
        var shoulder = Shoulder with { X = Shoulder.X * side };
        var away = side > 0 ? Ramp(Pose.Arm, 0, 0.45f) : 0;
        var turn = -0.03f * side * Pose.Breath - 0.07f * Pose.Lean - 0.2f * side * Pose.Shrug + 0.5f * away;
        return shoulder + Rotate(p - shoulder, Around(turn)) - new Vector2(0.16f * away, 0);
    }

    /// <summary>The arm comes from behind the back, and waves from the elbow.</summary>
    private Vector2 Raised(Vector2 p)
    {
        var up = Ramp(Pose.Arm, 0.05f, 0.9f);
        var waved = Elbow + Rotate(p - Elbow, Around((Pose.Arm - 1) * 1.1f * up * Ramp(-p.Y, -0.7f, -0.35f)));
        return Shoulder + Rotate(waved - Shoulder, Around((1 - up) * 2.9f)) * (0.6f + 0.4f * up);
    }

    public static Vector2 FromPixels(Vector2 own) => new(own.X / HeadSize, (Eyes - own.Y) / HeadSize);

    /// <summary>Head, neck and body, roughly: accurate enough for a finger.</summary>
    public static bool Covers(Vector2 p) =>
        new Vector2(p.X / 0.68f, (p.Y + 0.2f) / 0.95f).LengthSquared() < 1 || (p.Y is > 0.4f and < Hem && MathF.Abs(p.X) < 0.5f + 0.6f * Ramp(p.Y, 0.6f, 1.2f));

    private static Vector2 Around(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
    private static Vector2 Rotate(Vector2 p, Vector2 by) => new(p.X * by.X - p.Y * by.Y, p.X * by.Y + p.Y * by.X);

    /// <summary>0 before <paramref name="from"/>, 1 after <paramref name="to"/>, and a soft curve in between.</summary>
    public static float Ramp(float value, float from, float to)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
