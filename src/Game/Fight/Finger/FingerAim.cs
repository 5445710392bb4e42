namespace Client.Scenes.Fight;

/// <summary>
/// Where on the enemy's field a finger aims. On the far half of the board it points at the place itself. On the near half
/// it draws a sling: direction and length count, not the place, so that a thumb needn't cross the whole screen.
/// Board units: columns at -3, 0 and 3, the enemy's rows 2.5 and 7 away from the middle.
/// </summary>
internal static class FingerAim
{
    public const float FrontRow = 2.5f, BackRow = 7;
    /// <summary>Between these depths there is no target: the attack is called off.</summary>
    private const float NearEnd = 0.5f, FarBegin = 1.1f;
    private const float WidestColumn = 3.5f, Column = 3;
    /// <summary>Sling lengths in design pixels: the shortest that aims, the longest for the front row, the start of the back row, the longest of all.</summary>
    private const float ShortestPull = 40, FrontPull = 60, BackPull = 80, LongestPull = 90;

    /// <summary>The angles between the columns. A unit that is already aimed at holds on to the finger a little.</summary>
    private static readonly (float Low, float High)[] Borders = [(60, 120), (90, 120), (45, 125), (60, 90)];

    public static bool IsNeutral(float depth) => depth is > NearEnd and < FarBegin;
    public static bool IsFar(float depth) => depth >= FarBegin;

    /// <summary>How far above the finger the place is, so that it can be seen. With a booster the finger comes from further back.</summary>
    public static float AboveFinger(bool boosts) => boosts ? 240 : 120;

    /// <summary>From the place above the finger to the row that is meant.</summary>
    public static Vector3 Place(Vector3 point, bool boosts)
    {
        var depth = point.Z <= 3 ? point.Z : point.Z <= (boosts ? 11.5f : 7.5f) ? FrontRow : BackRow;
        return new(Math.Clamp(point.X, -WidestColumn, WidestColumn), 0, depth);
    }

    /// <summary>Degrees by which a sling from the side columns is turned: straight ahead means the unit that stands opposite.</summary>
    public static float Turned(CircleId from) => from switch
    {
        CircleId.R1 or CircleId.R4 => 30,
        CircleId.R2 or CircleId.R5 => -30,
        _ => 0,
    };

    /// <param name="from">The pulled unit's circle.</param>
    /// <param name="aimed">The circle that is aimed at already.</param>
    /// <param name="way">The finger's way since it touched the unit, in design pixels.</param>
    /// <param name="reachesBack">The attacker may choose units of the back row.</param>
    /// <returns>Null: too short, or not towards anybody.</returns>
    public static Vector3? Sling(CircleId from, CircleId aimed, Vector2 way, bool reachesBack)
    {
        var pull = Math.Min(way.Length(), reachesBack ? LongestPull : FrontPull);
        if (pull < ShortestPull) return null;
        var angle = Angle(way);
        if (angle is > -180 and < -120) angle += 360;
        angle += Turned(from);
        if (angle is <= 0 or >= 180) return null;
        var (low, high) = Borders[aimed switch { CircleId.S => 2, CircleId.R1 => 1, CircleId.R2 => 3, _ => 0 }];
        return new(angle <= low ? Column : angle < high ? 0 : -Column, 0, pull > BackPull ? BackRow : FrontRow);
    }

    /// <summary>Degrees; 0 is to the right, 90 ahead.</summary>
    public static float Angle(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
}
