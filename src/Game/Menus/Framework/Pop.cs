namespace Client.Scenes.Menus;

/// <summary>How a frame appears and disappears without an animator: it grows a little too large and settles, and shrinks to nothing.</summary>
public static class Pop
{
    /// <summary>The part of the time in which it grows; in the rest it settles.</summary>
    private const float Growing = 0.6f;
    private const float From = 0.6f, Top = 1.08f;

    /// <param name="t">From 0 to 1.</param>
    public static float In(float t) => t <= Growing ? From + t / Growing * (Top - From) : Top + (t - Growing) / (1 - Growing) * (1 - Top);

    public static float Out(float t) => 1 - t;

    /// <summary>One tick of a state whose Timer is the motion's length. True when it is over.</summary>
    public static bool Step(StateStack s, Transform? frame, Func<float, float> scale)
    {
        s.Range = s.Timer > 0 ? Math.Clamp(s.Range + Director.DeltaTime / s.Timer, 0, 1) : 1;
        if (frame != null) frame.LocalScale = new(scale(s.Range));
        return s.Range >= 1;
    }
}
