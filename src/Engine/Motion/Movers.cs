namespace Sixfold.Engine;

/// <summary>Moves clips, animators, timelines, tweens and particles on, once a frame.</summary>
internal static class Movers
{
    public static void Advance() { }
}
