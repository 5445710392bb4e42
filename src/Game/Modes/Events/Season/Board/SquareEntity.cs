using Client.DataModel.Tables;
using Client.Scripts;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A square of the board. It gives way under a figure that steps on it, and carries the card that it gives next.</summary>
public sealed class SquareEntity : Component
{
    private const float Deep = 6, Seconds = 0.26f, CardSize = 0.47f, CardHigh = 22;

    [Scene] private Image? _diceFloor;
    /// <summary>The glow round the start while the figure walks.</summary>
    [Scene] private SceneObject? _startGlow;
    [Scene] private MenuCard? _unitItem;
    [Scene] private ChangeEffect? _changeEffect;

    private SeasonEventMapGroupRecord _record = new();
    private Atlas? _look;
    private Vector3 _place;

    public int SquareId => _record.SquareId;
    public long MapGroupId => _record.Id;
    /// <summary>The square's original kind; card squares pay tokens when they are empty.</summary>
    public SquareType DefaultSquareType => (SquareType)_record.SquareType;
    public SquareType SquareEventType { get; private set; }
    /// <summary>How many squares an arrow leads on or back.</summary>
    public int EffectValue1 => (int)_record.Obj[0];
    /// <summary>The square's tokens.</summary>
    public long EffectValue2 => _record.Obj[1];
    public int Rate { get; private set; } = 1;
    public long EffectValue2Rate => EffectValue2 * Rate;
    public int TokenVoiceType => _record.TokenVoiceType;
    public bool ChangeEffectIsPlaying => _changeEffect?.IsPlaying == true;

    /// <param name="mapGroupRecord">Its row.</param>
    /// <param name="look">The atlas with all squares of this board.</param>
    /// <param name="place">On the screen, from its middle.</param>
    public void SquareSetUp(SeasonEventMapGroupRecord mapGroupRecord, Atlas? look, Vector2 place)
    {
        (_record, _look, _place, Rate) = (mapGroupRecord, look, new(place, 0), 1);
        Transform.AnchoredPosition = _place;
        DisableStartGlowAnimator();
        Show(DefaultSquareType);
    }

    /// <summary>The square has no card left.</summary>
    public void ChangeSquareFromToken()
    {
        _unitItem?.Reset();
        Show(SquareType.Token);
    }

    /// <summary>Shows the card that the square gives next.</summary>
    public void ChangeUnitCardIllust(long unitId, IllustKit? kit)
    {
        if (_unitItem == null || _unitItem.Id == unitId) return;
        GameHelper.SetActive(_unitItem, true);
        _unitItem.Setup(unitId, kit);
        _unitItem.Transform.AnchoredPosition = new(0, CardHigh, 0);
        Tween.Run(this, 0, 1, 0.4f, Ease.OutBack, way => _unitItem.Transform.LocalScale = new(CardSize, MathF.Max(CardSize * way, 0.01f), 1));
    }

    /// <summary>The start pays the same in every lap, and empty squares pay nothing.</summary>
    public void SettingFeverTime(int rate) => Rate = SquareEventType is SquareType.Checker or SquareType.Empty ? 1 : rate;

    public void EnabledStartGlowAnimator() => GameHelper.SetActive(_startGlow, true);
    public void DisableStartGlowAnimator() => GameHelper.SetActive(_startGlow, false);
    public void ChangeEffectPlay() => _changeEffect?.PlayHere();

    public void Press() =>
        Tween.Run(this, 0, 1, Seconds, Ease.Linear, way => Transform.AnchoredPosition = _place - new Vector3(0, Deep * MathF.Sin(way * MathF.PI), 0));

    /// <summary>The square rises out of the sheet; at 0 it lies flat and isn't seen.</summary>
    public void Rise(float way) => Transform.LocalScale = new(MathF.Max(way, 0));

    private void Show(SquareType type)
    {
        SquareEventType = type;
        GameHelper.SetActive(_unitItem, false);
        // Each place has its own pictures, one for each kind of floor that it can have.
        _diceFloor!.Sprite = _look?.Get($"square{SquareId}floor{(type == DefaultSquareType ? _record.FloorType : (int)type):D2}");
        // Without a picture a plain patch still shows where to walk.
        if (_diceFloor.Sprite != null) return;
        _diceFloor.Color = new(1, 0.95f, 0.85f, 0.35f);
        _diceFloor.Transform.LocalScale = new(0.7f);
    }
}
