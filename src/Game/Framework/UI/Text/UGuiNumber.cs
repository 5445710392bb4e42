namespace Plinth.UI;

/// <summary>A number of pictures on a canvas. It is laid out only when it changes.</summary>
public sealed class UGuiNumber : UGuiText
{
    private bool _dirty;

    [Scene] public int MinValue { get; set; } = int.MinValue;
    [Scene] public int MaxValue { get; set; } = int.MaxValue;
    [Scene] public int RequestValue { get; set; }
    public int Value { get => RequestValue; set => RequestValue = value; }
    /// <summary>The number on show, between the minimum and the maximum.</summary>
    public int CurrentValue { get; set; } = int.MaxValue;
    public bool IsDirty => _dirty || Shown != CurrentValue;

    /// <summary>What writes the value into the buffer. Those that the layout names stay: <c>formatEvent=N0Formatter</c>.</summary>
    [Scene] public ControlEvent<UGuiNumber> FormatEvent { get; private set; } = new();
    public Action<UGuiNumber>? AdditiveFormatter { get; private set; }
    public bool HasFormatter => AdditiveFormatter != null || FormatEvent.HasBound;

    public Action<UGuiNumber> Formatter
    {
        set
        {
            if (FormatEvent.HasBound) return;
            FormatEvent.Clear();
            FormatEvent.Add(AdditiveFormatter = value);
        }
    }

    private int Shown => Math.Max(MinValue, Math.Min(MaxValue, RequestValue));

    public override void Apply()
    {
        if (!IsDirty) return;
        CurrentValue = Shown;
        (Buffer ??= new(16)).Clear();
        if (!HasFormatter) Formatter = DefaultFormatter;
        FormatEvent.Raise(this);
        base.Apply();
        _dirty = false;
    }

    public override void SetColor(Color color)
    {
        base.SetColor(color);
        SetDirty();
    }

    public override void SetColorAt(Color color, int index)
    {
        base.SetColorAt(color, index);
        SetDirty();
    }

    public void SetDirty()
    {
        _dirty = true;
        foreach (var c in Characters) c.SetDirty();
    }

    [SceneCall] public void DefaultFormatter(UGuiNumber o) => o.Buffer!.Append(o.CurrentValue);
    [SceneCall] public void N0Formatter(UGuiNumber o) => o.Buffer!.Append($"{o.CurrentValue:N0}");
    /// <summary>Writes a plus sign before positive numbers.</summary>
    [SceneCall] public void SignedFormatter(UGuiNumber o) => o.Buffer!.Append(o.CurrentValue > 0 ? "+" : "").Append(o.CurrentValue);
}
