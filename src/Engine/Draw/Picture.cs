namespace Sixfold.Engine;

/// <summary>Draws all cameras in order: camera depth, then sorting layer and order, then the tree, depth first. No depth buffer.</summary>
public static class Picture
{
    internal static void Draw(IGraphics graphics) { }
}
