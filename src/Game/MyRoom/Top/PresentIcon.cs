namespace Client.Scenes.Menus;

/// <summary>The day's present: somebody holds it up until it is taken, then what was in it floats away.</summary>
public sealed class PresentIcon : Component
{
    private const float OffsetPresentPosition = 1.62f, FloatSeconds = 4.5f, Bob = 4, OverHead = 44, OverWords = 134, LiftSpeed = 700, Margin = 8;

    [Scene] private SceneObject? _balloon;
    [Scene] private Group? _gift;
    [Scene] private Image? _giftImage;
    [Scene] private Label? _countLabel;
    private Character? _figure;
    private ModelMyRoom? _model;
    private float _floats = -1;
    /// <summary>How much higher the present is held above the words of a figure that talks.</summary>
    private float _lift;

    public void Initialize(Character? figure, ModelMyRoom model)
    {
        (_figure, _model, _floats, _lift) = (figure, model, -1, 0);
        GameHelper.SetActive(this, figure != null);
        GameHelper.SetActive(_balloon, true);
        GameHelper.SetActive(_gift, false);
        Tick();
    }

    public bool IsHeldBy(Character figure) => _figure == figure;

    /// <summary>Whether none of these figures holds the present.</summary>
    public bool IsLeftBehind(List<Character> figures) => Object.Active && _floats < 0 && !figures.Exists(IsHeldBy);

    public void Get(Sprite? sprite, long count)
    {
        _floats = 0;
        _giftImage?.Sprite = sprite;
        _countLabel?.Text = $"+{count:n0}";
        GameHelper.SetActive(_balloon, false);
        GameHelper.SetActive(_gift, true);
        _figure?.Laugh();
    }

    public void Tick()
    {
        if (_figure == null || _model == null) return;
        var place = _model.WorldToMainCameraScreenPosition(_figure.Transform.Position + Vector3.UnitY * OffsetPresentPosition) - Screen.Size / 2;
        // What floats away is wider than the box.
        if (_floats >= 0 && _gift != null)
        {
            var most = (Screen.Width - _gift.Transform.Size.X) / 2 - Margin;
            place.X = Math.Clamp(place.X, -most, most);
        }

        var step = LiftSpeed * Clock.Delta;
        _lift += Math.Clamp((_figure.Speaker?.IsPlaying == true ? OverWords : 0) - _lift, -step, step);
        Transform.AnchoredPosition = new(place.X, place.Y + OverHead + _lift + Bob * (float)Math.Sin(Clock.SinceScene * Math.Tau / 1.2), 0);
        if (_floats < 0) return;
        _floats += Clock.Delta / FloatSeconds;
        if (_gift != null)
            (_gift.Transform.LocalPosition, _gift.Alpha) = (new(0, 60 * (1 - MathF.Pow(1 - MathF.Min(1, _floats), 3)), 0), Math.Clamp((1 - _floats) * 3, 0, 1));
        if (_floats < 1) return;
        _figure = null;
        GameHelper.SetActive(this, false);
    }
}
