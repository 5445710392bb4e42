namespace Sixfold.Engine;

public abstract partial class Control
{
    private const float FadeSeconds = 0.1f, Lift = 0.5f;

    /// <summary>Multiplied with the face unless <see cref="States"/> says otherwise.</summary>
    private static readonly Dictionary<string, Color> Shades = new()
    {
        ["Pressed"] = new(0.86f, 0.82f, 0.86f),
        ["Disabled"] = new(0.6f, 0.56f, 0.62f, 0.8f),
    };

    private static readonly Color PalePicture = Color.White.WithAlpha(0.45f);

    private string _state = "Normal";
    private float _pinch = 1;
    private bool _pale;
    private Tween? _fade, _press;

    /// <summary>The graphic that shows the state.</summary>
    [Scene] public Graphic? Face { get; set; }
    [Scene] public Look Look { get; set; }
    /// <summary>Animator triggers, sprites or colours for each state, by name: Normal, Over, Pressed, Selected, Disabled.</summary>
    [Scene] public Dictionary<string, object> States { get; set; } = [];

    /// <summary>The text style whose colours all its words take while it is disabled; its pictures turn pale then. If empty, both stay as they are.</summary>
    [Scene] public string OffText { get; set; } = "";

    /// <summary>The scale that it shrinks to under a finger.</summary>
    [Scene] public float PressScale { get; set; } = 1;
    [Scene] public Ease PressEase { get; set; } = Ease.OutBack;
    [Scene] public float PressSeconds { get; set; } = 0.12f;

    private string State => !_interactable ? "Disabled" : _held ? "Pressed" : _selected ? "Selected" : _over ? "Over" : "Normal";

    private void Show(bool atOnce)
    {
        if (!Created || Gone) return;
        // A hovering mouse lifts what a finger would press down.
        Press(_held ? PressScale : _over && _interactable ? 1 + (1 - PressScale) * Lift : 1, atOnce);
        var state = State;
        if (state == _state && !atOnce) return;
        _state = state;
        Pale(state == "Disabled" && OffText != "");
        var own = States.GetValueOrDefault(state);
        if (Look == Look.Triggers) Trigger(own as string ?? state);
        else Shade(own as Color? ?? (own == null ? Shades.GetValueOrDefault(state, Color.White) : Color.White), atOnce);
        if (Look == Look.Sprites && Face is Image image) image.OverrideSprite = own as Sprite;
    }

    private void Trigger(string name)
    {
        var animator = Object.Get<Animator>();
        if (animator == null) return;
        foreach (var other in States.Values.OfType<string>()) animator.ResetTrigger(other);
        animator.Trigger(name);
    }

    private void Shade(Color to, bool atOnce)
    {
        _fade?.Stop();
        if (Face == null) return;
        var (face, from) = (Face, Face.Tint);
        if (atOnce) face.Tint = to;
        else _fade = Tween.Run(this, 0, 1, FadeSeconds, Ease.Linear, t => face.Tint = Color.Mix(from, to, t));
    }

    private void Pale(bool pale)
    {
        if (_pale == pale) return;
        _pale = pale;
        foreach (var part in Object.All<Graphic>(Reach.Below, true))
        {
            if (part is Label label) label.Instead = pale ? OffText : "";
            else if (part != Face) part.Tint = pale ? PalePicture : Color.White;
        }
    }

    private void Press(float to, bool atOnce)
    {
        if (_pinch == to && !atOnce) return;
        _press?.Stop();
        _pinch = to;
        if (atOnce) Transform.Pinch = to;
        else _press = Tween.Run(this, Transform.Pinch, to, PressSeconds, PressEase, p => Transform.Pinch = p);
    }
}
