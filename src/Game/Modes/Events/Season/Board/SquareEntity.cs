using Sixfold.Shared;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A square of the board. It gives way under whoever steps on it.</summary>
public sealed class SquareEntity : Component
{
    private const float Deep = 6, Seconds = 0.26f;

    [Scene] private Image? _picture;
    [Scene] private SceneObject? _light, _change;

    private Atlas? _look;
    private Vector3 _place;

    public Square Square { get; private set; }

    public void Setup(Square square, Atlas? look, Vector2 place)
    {
        (Square, _look, _place) = (square, look, new(place, 0));
        Transform.AnchoredPosition = _place;
        Show(isEmptied: false);
        GameHelper.SetActive(_change, false);
        SetLit(false);
    }

    /// <param name="isEmptied">It had cards to give, and now it pays tokens.</param>
    public void Show(bool isEmptied)
    {
        _picture!.Sprite = _look?.Get($"square{Square.Id}{(isEmptied ? "token" : "")}");
        // Without its picture there is a bare place: one still sees where to walk.
        if (_picture.Sprite != null) return;
        _picture.Color = new(1, 0.95f, 0.85f, 0.35f);
        _picture.Transform.LocalScale = new(0.7f);
    }

    public void Change()
    {
        Show(isEmptied: true);
        GameHelper.SetActive(_change, true);
        Tween.Run(this, 0, 1, 0.5f, Ease.OutQuad, way =>
        {
            _change?.Transform.LocalScale = new(0.3f + way);
            if (way >= 1) GameHelper.SetActive(_change, false);
        });
    }

    public void SetLit(bool isLit) => GameHelper.SetActive(_light, isLit);

    public void Press() => Tween.Run(this, 0, 1, Seconds, Ease.Linear, way => Transform.AnchoredPosition = _place - new Vector3(0, Deep * MathF.Sin(way * MathF.PI), 0));

    /// <summary>0: it lies flat in the sheet and isn't seen.</summary>
    public void Rise(float way) => Transform.LocalScale = new(MathF.Max(way, 0));
}
