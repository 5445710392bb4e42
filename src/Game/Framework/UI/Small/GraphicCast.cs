namespace Plinth.UI;

/// <summary>Draws nothing and catches touches.</summary>
public sealed class GraphicCast : Graphic
{
    public GraphicCast() => Touchable = true;
}
