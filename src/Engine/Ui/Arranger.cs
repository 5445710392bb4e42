namespace Sixfold.Engine;

/// <summary>Places the children of stacks and grids before anybody reads a position or size.</summary>
internal static class Arranger
{
    /// <summary>Brings all waiting layouts up to date. Cheap when none waits.</summary>
    public static void Settle() { }

    /// <summary>A rectangle changed, or a list of children.</summary>
    public static void Resized(Transform t) { }
}
