namespace Plinth.UI;

/// <summary>A text of pictures on a canvas.</summary>
public class UGuiText : GlyphText<UGuiChar>
{
    /// <summary>The last character begins at the text's own place.</summary>
    protected override float RightStart => GetLastWidth() - GetTotalWidth();

    public override UGuiChar InstantiateChar()
    {
        var c = base.InstantiateChar();
        c.AutoUpdate = false;
        c.Apply();
        return c;
    }

    /// <summary>Centred texts expect characters with their pivot in the middle.</summary>
    protected override void Place(UGuiChar c, Vector3 place)
    {
        if (Alignment == SpriteTextAlignment.Center) place.X += c.CurrentWidth / 2;
        c.Transform.AnchoredPosition = place with { Z = 0 };
        c.Apply();
    }
}
