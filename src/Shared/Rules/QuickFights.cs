namespace Sixfold.Shared;

/// <summary>Fights whose result comes at once, for players who have shown that they can win them.</summary>
public static class QuickFights
{
    /// <summary>The fighter grade from which they are open.</summary>
    public const int FirstGrade = 12;
}
