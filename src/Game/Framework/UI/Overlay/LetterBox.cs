namespace Plinth.UI;

/// <summary>
/// Bars that fill what a device's screen has beyond the design area. The engine's screen has nothing there:
/// here all four are outside it.
/// </summary>
public sealed class LetterBox : Component
{
    public new enum Id
    {
        T,
        B,
        L,
        R,
    }

    /// <summary>How different a screen's shape must be to show the bars' art; a smaller difference is left black.</summary>
    private const float Different = 0.05f;
    private const float Equal = 1e-6f;

    /// <summary>One set of bars for each type of frame.</summary>
    [Scene] public Item[] Items = [];
    private bool _enabled = true;

    public new bool Enabled { get => _enabled; set => SetEnabled(value); }
    public int FrameType { get; private set; } = -1;
    public bool IsDirty { get; private set; } = true;
    public bool Dirty { set => IsDirty = value; }
    public Transform? RectT => Rect(Id.T);
    public Transform? RectB => Rect(Id.B);
    public Transform? RectL => Rect(Id.L);
    public Transform? RectR => Rect(Id.R);

    private Box[] Boxes => Of(FrameType)?.Boxes ?? [];

    protected override void OnStart() => SetFrameType(0);

    protected override void OnFrame()
    {
        if (IsDirty) IsDirty = !Apply();
    }

    /// <summary>Returns whether the bars were on before.</summary>
    public bool SetEnabled(bool value)
    {
        var old = _enabled;
        if (old == value) return old;
        GameHelper.SetActive(this, value);
        (_enabled, IsDirty) = (value, true);
        return old;
    }

    public void SetDirty() => IsDirty = true;

    /// <summary>False if the bars already had that type.</summary>
    public bool SetFrameType(int type)
    {
        if (type == FrameType) return false;
        foreach (var box in Of(type)?.Boxes ?? [])
            if (box.Img != null) box.Img.OverrideSprite = box.Spr.FirstOrDefault();
        FrameType = type;
        IsDirty = true;
        return true;
    }

    public bool Apply() => Apply(Director.TargetScreenSize, Director.NativeScreenSize);

    /// <summary>False while the bars are switched off.</summary>
    public bool Apply(Vector3 target, Vector3 native)
    {
        if (Items.Length == 0) return true;
        if (!_enabled) return false;
        float wanted = target.X / target.Y, real = native.X / native.Y;
        var equal = MathF.Abs(wanted - real) <= Equal * MathF.Max(wanted, real);
        var color = MathF.Abs(real - wanted) >= Different ? Color.White : Color.Black;
        foreach (var box in Boxes)
        {
            GameHelper.SetActive(box.Rtr?.Object, equal);
            if (!equal && box.Img != null) box.Img.Color = color;
        }

        if (equal) return true;
        // Each bar is half as thick as the screen is too large, plus one pixel over the seam.
        if (real > wanted) Lay(MathF.Ceiling((MathF.Ceiling(real * target.Y) - target.X) * 0.5f) + 1, wide: true, Id.L, Id.R);
        else Lay(MathF.Ceiling((MathF.Ceiling(target.X / real) - target.Y) * 0.5f) + 1, wide: false, Id.T, Id.B);
        return true;
    }

    private void Lay(float thickness, bool wide, params Id[] bars)
    {
        foreach (var bar in bars)
        {
            var t = Rect(bar);
            if (t == null) continue;
            t.Object.Active = true;
            if (wide) t.Resize(thickness, t.Size.Y);
            else t.Resize(t.Size.X, thickness);
            t.AnchoredPosition = Vector3.Zero;
        }
    }

    private Transform? Rect(Id id) => Boxes.ElementAtOrDefault((int)id)?.Rtr;

    /// <summary>An unknown type uses the first one's bars.</summary>
    private Item? Of(int type) => Items.ElementAtOrDefault(type) ?? Items.FirstOrDefault();

    /// <summary>The bars in the order of <see cref="Id"/>.</summary>
    public sealed class Item
    {
        [Scene] public Box[] Boxes = [];
    }

    public sealed class Box
    {
        [Scene] public Image? Img;
        /// <summary>The first is the bar's art.</summary>
        [Scene] public Sprite[] Spr = [];

        public Transform? Rtr => Img?.Transform;
    }
}
