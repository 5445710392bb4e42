using Client.Scenes.Fight;

namespace Client.Scenes.Menus;

/// <summary>A door of lit paper. Shadows pass behind it, and now and then a fighter's stops. It slides away for an opponent, who steps through.</summary>
public sealed class MatchingDoor : Component
{
    private const float Width = 322, SlideSeconds = 0.15f, StepSeconds = 0.35f;
    /// <summary>How many seconds a figure needs to cross the paper, and after how many the next one sets out.</summary>
    private const float CrossSeconds = 3, NextSeconds = 2;
    /// <summary>A fighter's shadow comes, waits and moves on.</summary>
    private const float ComeSeconds = 0.8f, StaySeconds = 2;

    [Scene] private Transform? _paper;
    [Scene] private Transform[] _passers = [], _visitors = [];
    [Scene] private SceneObject? _light, _versus, _unknown, _known;
    [Scene] private FighterStage? _guest;
    [Scene] private RankStar? _rank;
    [Scene] private Label? _nameLabel, _deckLabel;

    private Tween? _slide;
    private float _time;
    private bool _isOpen;

    public void Close()
    {
        (_isOpen, _time) = (false, 0);
        _slide?.Stop();
        Slide(0);
        _guest?.Clear();
        ShowGuest(false);
    }

    /// <param name="kit">Contains the guest's figure.</param>
    /// <param name="guest">The opponent, who steps through.</param>
    /// <param name="own">The local player: if both play the same fighter, the guest wears other clothes, as in the fight.</param>
    public void Open(ItemKit kit, SettingData.Player guest, SettingData.Player own)
    {
        _isOpen = true;
        _nameLabel?.Text = guest.UserName;
        _deckLabel?.Text = guest.DeckTitle;
        _rank?.Show(kit.SpritePool!, guest.Rank, 0);
        _slide = Tween.Run(this, 0, 1, SlideSeconds, Ease.InOutSine, Slide, () =>
        {
            ShowGuest(true);
            _guest?.Show(kit.ObjectPool, Doubles.SkinBeside(guest.SkinId, own.SkinId), "wave");
            if (_guest != null) Tween.Run(this, 0.92f, 1, StepSeconds, Ease.OutSine, scale => _guest.Transform.LocalScale = new(scale, scale, 1));
        });
    }

    protected override void OnFrame()
    {
        if (_isOpen) return;
        _time += Clock.Delta;
        for (var i = 0; i < _passers.Length; i++)
        {
            // The passers take turns, each in the opposite direction to the one before.
            var way = (_time - i * NextSeconds) % (_passers.Length * NextSeconds) / CrossSeconds;
            Place(_passers[i], way is >= 0 and < 1 ? i % 2 == 0 ? way : 1 - way : null);
        }

        var whole = ComeSeconds * 2 + StaySeconds;
        var (turn, at) = ((int)(_time / whole), _time % whole);
        for (var i = 0; i < _visitors.Length; i++) Place(_visitors[i], i == turn % _visitors.Length ? Visit(at) : null);
    }

    /// <summary>Where a visitor is: they come from the right edge to the middle, and leave to the left.</summary>
    private static float Visit(float at) =>
        at < ComeSeconds ? 1 - Soft(at / ComeSeconds) / 2
            : at < ComeSeconds + StaySeconds ? 0.5f
            : 0.5f - Soft((at - ComeSeconds - StaySeconds) / ComeSeconds) / 2;

    private static float Soft(float t) => t * t * (3 - 2 * t);

    /// <param name="shadow">In the layout it is in the middle of the paper.</param>
    /// <param name="way">0: left of the paper, 1: right of it; null: invisible.</param>
    private static void Place(Transform shadow, float? way)
    {
        GameHelper.SetActive(shadow, way != null);
        if (way is not { } at) return;
        var reach = Width + shadow.Size.X;
        shadow.AnchoredPosition = shadow.AnchoredPosition with { X = (at - 0.5f) * reach };
    }

    private void Slide(float way) => _paper?.AnchoredPosition = _paper.AnchoredPosition with { X = way * Width };

    private void ShowGuest(bool value)
    {
        GameHelper.SetActive(_guest, value);
        GameHelper.SetActive(_light, value);
        GameHelper.SetActive(_versus, value);
        GameHelper.SetActive(_known, value);
        GameHelper.SetActive(_unknown, !value);
    }
}
