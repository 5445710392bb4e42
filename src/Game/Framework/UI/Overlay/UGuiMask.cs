namespace Plinth.UI;

/// <summary>Dims the whole screen and takes its touches. Each holder puts a colour on top; the picture moves towards the topmost.</summary>
public sealed class UGuiMask : Component
{
    /// <summary>How far a colour moves in a second, all four parts together.</summary>
    private const float Speed = 4;

    [Scene] public RawImage? Image;
    [Scene] public Color DefaultColor = new(0, 0, 0, 0.375f);
    /// <summary>The holders' colours. The lowest is no colour at all and stays until the reset.</summary>
    public Stack<Color> Colors { get; } = [];
    public int LockCount => Colors.Count;
    /// <summary>The mask is there, perhaps still fading.</summary>
    public new bool Enabled { get => Object.Active; set => GameHelper.SetActive(Object, value); }

    public Color Color
    {
        get => Image?.Color ?? Color.Clear;
        set { if (Image != null) Image.Color = value; }
    }

    public int SetEnabled(bool value)
    {
        if (value) return SetEnabledWithColor(DefaultColor);
        if (LockCount == 0) Colors.Push(Color.Clear);
        if (LockCount > 1) Colors.Pop();
        return LockCount;
    }

    public int SetEnabledWithColor(Color color)
    {
        if (LockCount == 0) Colors.Push(Color.Clear);
        Colors.Push(color);
        GameHelper.SetActive(this, true);
        return LockCount;
    }

    /// <summary>Returns the previous default colour. Holders keep theirs.</summary>
    public Color SetColor(Color color)
    {
        var old = DefaultColor;
        DefaultColor = color;
        return old;
    }

    public void Reset()
    {
        Colors.Clear();
        GameHelper.SetActive(this, false);
    }

    protected override void OnFrame()
    {
        if (Image == null) return;
        Image.Color = Colors.TryPeek(out var top) ? Towards(Image.Color, top) : Image.Color;
        Image.Enabled = Image.Color != Color.Clear;
        Enabled = LockCount > 1 || Image.Enabled;
    }

    private static Color Towards(Color from, Color to)
    {
        var way = new Vector4(to.R - from.R, to.G - from.G, to.B - from.B, to.A - from.A).Length();
        var step = Speed * Director.DeltaTime;
        return way <= step ? to : Color.Mix(from, to, step / way);
    }
}
