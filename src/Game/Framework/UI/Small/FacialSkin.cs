namespace Client.Scripts;

/// <summary>A face that changes its expression.</summary>
public sealed class FacialSkin : Component
{
    [Scene] public Image? Contour;
    [Scene] public Image? Expression;
    [Scene] public Sprite[] Sprites = [];

    /// <summary>An unknown expression shows the second, which is the calm face.</summary>
    public void SetExpression(int value)
    {
        if (Expression != null)
            Expression.OverrideSprite = Sprites.ElementAtOrDefault(value) is var known && known != null ? known : Sprites.ElementAtOrDefault(1);
    }
}
