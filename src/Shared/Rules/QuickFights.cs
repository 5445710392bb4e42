namespace Sixfold.Shared;

/// <summary>Fights whose result comes at once, for whoever has shown that he can win them.</summary>
public static class QuickFights
{
    /// <summary>The fighter grade from which they are open.</summary>
    public const int FirstGrade = 12;
}
