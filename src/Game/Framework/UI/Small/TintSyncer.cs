namespace Client.Scripts;

/// <summary>Lets the graphics on a button change their colour with its state.</summary>
public sealed class TintSyncer : Component, IDown, IUp, IEnter, IExit
{
    [Scene] public Button? Button;
    [Scene] public Graphic[] Graphics = [];
    /// <summary>Take the button's own colours, not these.</summary>
    [Scene] public bool UseButtonColors;
    [Scene] public Color HighlightedColor = Color.White, PressedColor = Color.White, DisabledColor = Color.White;
    [Scene] public float ColorMultiplier = 1;
    [Scene] public float FadeDuration = 0.1f;
    private Color[] _defaultColors = [];
    private Color _from = Color.White, _to = Color.White;
    private bool _interactable, _pressed, _entered;
    private float _duration;

    private bool IsValid => Button != null && Graphics.Length > 0 && Button.Look == Look.Colors && Button.Face != null;

    protected override void OnCreate()
    {
        if (Button == null) Button = Object.Get<Button>();
        if (Graphics.Length == 0) Graphics = [.. Object.All<Graphic>(Reach.Below).Where(g => g.Object != Object)];
        _defaultColors = [.. Graphics.Select(g => g.Color)];
        // The opposite of the current state, so that the first frame sees a change.
        _interactable = Button?.Interactable == false;
    }

    public void OnDown(PointerEvent e) => Turn(true, true);
    public void OnUp(PointerEvent e) => Turn(false, false);
    public void OnEnter(PointerEvent e) => Turn(_pressed, true);
    public void OnExit(PointerEvent e) => Turn(_pressed, false);

    protected override void OnLate()
    {
        if (!IsValid) return;
        if (Button!.Interactable != _interactable)
        {
            _interactable = Button.Interactable;
            Choose();
        }

        if (_duration >= 1) return;
        _duration += Math.Clamp(_duration + Director.DeltaTime / FadeDuration, 0, 1);
        for (var i = 0; i < Graphics.Length; i++) Graphics[i].Color = _defaultColors[i] * Tint;
    }

    private Color Tint => Color.Mix(_from, _to, Math.Clamp(_duration, 0, 1));

    private void Turn(bool pressed, bool entered)
    {
        (_pressed, _entered) = (pressed, entered);
        Choose();
    }

    /// <summary>A new fade begins at the current colour.</summary>
    private void Choose()
    {
        var (state, own) = !_interactable ? ("Disabled", DisabledColor)
            : _pressed ? ("Pressed", PressedColor)
            : _entered ? ("Over", HighlightedColor)
            : ("Normal", Color.White);
        (_from, _duration) = (Tint, 0);
        _to = UseButtonColors ? OfButton(state) : own * new Color(ColorMultiplier, ColorMultiplier, ColorMultiplier, ColorMultiplier);
    }

    private Color OfButton(string state)
    {
        var (wanted, normal) = (Of(state), Of("Normal"));
        return new(wanted.R / normal.R, wanted.G / normal.G, wanted.B / normal.B, wanted.A / normal.A);
        Color Of(string name) => Button?.States.GetValueOrDefault(name) as Color? ?? Color.White;
    }
}
