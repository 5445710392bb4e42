using System.Text;

namespace Plinth.UI;

public enum SpriteTextAlignment
{
    Left,
    Center,
    Right,
}

/// <summary>A text made of pictures, mostly a number: an object for each character, kept for later texts.</summary>
public abstract class GlyphText<TChar> : Component where TChar : GlyphChar
{
    [Scene] private float _fixedWidth = 16;
    [Scene] public GlyphMap GlyphMap { get; private set; } = new();
    [Scene] public SceneObject? CharPrefab { get; private set; }
    [Scene] public Color DefaultColor { get; set; } = Color.White;
    [Scene] public SpriteTextAlignment Alignment { get; set; }
    /// <summary>Each character takes its own width, not the fixed one.</summary>
    [Scene] public bool Kerning { get; set; }
    [Scene] public float Margine { get; set; }

    /// <summary>What is shown from the next <see cref="Apply"/> on.</summary>
    public StringBuilder? Buffer { get; set; }
    public List<TChar> Characters { get; } = [];
    public TChar? this[int index] => Characters.ElementAtOrDefault(index);
    public float FixedWidth { get => Kerning ? 0 : _fixedWidth; set => _fixedWidth = value; }

    /// <summary>Where the first character begins when the text ends at its own place.</summary>
    protected abstract float RightStart { get; }

    protected override void OnFrame() => Apply();

    public virtual void Apply()
    {
        if (Buffer == null) return;
        while (Characters.Count < Buffer.Length) Characters.Add(InstantiateChar());
        for (var i = 0; i < Buffer.Length; i++) Characters[i].RequestChar = Buffer[i];
        var pen = Alignment switch
        {
            SpriteTextAlignment.Center => -GetTotalWidth() / 2,
            SpriteTextAlignment.Right => RightStart,
            _ => 0,
        };
        for (var i = 0; i < Characters.Count; i++)
        {
            var c = Characters[i];
            c.SetActive(i < Buffer.Length);
            if (i >= Buffer.Length) continue;
            var room = WidthOf(c);
            Place(c, new Vector3(pen + (room - c.CurrentWidth) / 2, 0, 0) + c.CurrentOffset);
            pen += room + Margine;
        }
    }

    public virtual void SetColor(Color color)
    {
        DefaultColor = color;
        foreach (var c in Characters) c.Color = color;
    }

    public virtual void SetColorAt(Color color, int index)
    {
        if (this[index] is var c && c != null) c.Color = color;
    }

    public virtual TChar InstantiateChar()
    {
        var c = World.Copy(CharPrefab!).Get<TChar>()!;
        c.Object.Layer = Object.Layer;
        GameHelper.SetParentAndResetSRT(c.Transform, Transform);
        (c.GlyphMap, c.Color) = (GlyphMap, DefaultColor);
        return c;
    }

    public float GetTotalWidth() => Buffer == null || Buffer.Length == 0 ? 0 : Characters.Take(Buffer.Length).Sum(c => WidthOf(c) + Margine) - Margine;

    public float GetLastWidth() => Buffer == null || Buffer.Length == 0 ? 0 : WidthOf(Characters[Buffer.Length - 1]);

    protected abstract void Place(TChar c, Vector3 place);

    private float WidthOf(TChar c) => Kerning ? c.CurrentWidth : _fixedWidth;
}
