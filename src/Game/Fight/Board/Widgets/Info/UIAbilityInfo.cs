using Plinth.Devices;

namespace Client.Scenes.Fight;

/// <summary>A small copy of a card with the text of one of its abilities.</summary>
public sealed class AbilityNote
{
    [Scene] public Transform? CardLocator;
    [Scene] public Label? NameLabel, AbilityLabel;
    /// <summary>What the text's words mean, if there is no room below it. Empty in a battle, where the totals are shown there.</summary>
    [Scene] public Label? WordsLabel;

    public CardNodes? Card { get; private set; }

    public void Show(ModelFight model, UnitContext? unit, long abilityId)
    {
        if (Card != null && Card.Unit != unit)
        {
            model.DelCard(Card);
            Card = null;
        }

        if (unit != null && Card == null)
        {
            Card = model.NewCard(unit);
            Card?.SetRaycastTarget(false);
            Card?.SetAs2D(GameHelper.Layer1);
        }

        if (Card != null) GameHelper.SetParentAndResetSRT(Card.Transform, CardLocator);
        if (NameLabel != null) NameLabel.Text = unit?.Name ?? "";
        if (WordsLabel != null) WordsLabel.Text = "";
        if (AbilityLabel == null) return;
        AbilityLabel.Text = unit == null ? "" : GameData.GetAbilityText(abilityId, false);
        if (unit != null && (WordsLabel == null || !model.Context.InBattle))
            Explain(WordsLabel != null ? WordsLabel : AbilityLabel, GameData.GetKeywordNotes([abilityId]));
    }

    /// <summary>As many notes as fit without making the text smaller.</summary>
    private static void Explain(Label label, IEnumerable<string> notes)
    {
        foreach (var note in notes)
        {
            var shorter = label.Text;
            label.Text = shorter == "" ? note : $"{shorter}\n{note}";
            if (label.PreferredSize.Y <= label.Transform.Size.Y) continue;
            label.Text = shorter;
            return;
        }
    }
}

/// <summary>
/// Shows which ability is happening: the local player's comes from the right, the opponent's from the left, both at the top, clear of the hand.
/// In a battle cards are turned up, the attacker's first, then the defender's, and players must see them: it appears where the next one won't.
/// </summary>
public sealed class UIAbilityInfo : FightWidget
{
    private const float Delay = 0.1f, Pace = 8;
    /// <summary>Time to read it. A tap or the next ability ends it sooner.</summary>
    private const float ReadSeconds = 0.9f, LetterSeconds = 0.02f;
    /// <summary>Its place below the words of an opponent who is speaking.</summary>
    private const float BelowTalk = 204;
    private static readonly Vector3 Own = new(640, -420, 0), OverHand = new(640, 460, 0), Other = new(-640, 460, 0), OtherInBattle = new(-640, -470, 0);

    [Scene] public Group? CanvasGroup;
    [Scene] public Transform? Base;
    [Scene] public AbilityNote Note = new();
    /// <summary>The menu button: it would stick out from behind the text, and fades while that is at the top.</summary>
    [Scene] public Group? Covers;

    private (UnitContext? Unit, long Id) _current, _request;
    private float _seen;
    private PlayerContext? _turnOf;

    public Vector3 BasePosition { get; private set; } = new(640, 0, 0);
    /// <summary>The text covers the enemy's hand.</summary>
    public bool IsAbove => CanvasGroup != null && CanvasGroup.Alpha > 0 && BasePosition.Y > 0;
    public bool IsBelow => CanvasGroup != null && CanvasGroup.Alpha > 0 && BasePosition.Y < 0;
    /// <summary>Something else must be seen where the text still is.</summary>
    private bool IsInTheWay
    {
        get
        {
            var isNextBattle = Context!.InBattleProgress && Context.TurnPlayer != _turnOf;
            var turnsUpCards = Context.InDriveStep || Context.InDamageCheck;
            if (isNextBattle || turnsUpCards) return IsAbove == (IsOwnTurn == Context.InDamageCheck);
            // After a battle the hand comes back.
            return BasePosition == OtherInBattle && !Context.InBattleProgress;
        }
    }

    private bool IsOwnTurn => Context!.TurnPlayer.IsOwner;
    /// <summary>The next card won't be turned up there.</summary>
    private bool IsFreeAbove => IsOwnTurn != Context!.InDamageStep;

    public UnitContext? GetRequestUnit() => _request.Unit;
    public long GetRequestAbilityId() => _request.Id;

    protected override StateStackDelegate First => SqStateIdle;

    public void Setup(UnitContext? unit, long abilityId) => _request = (unit, abilityId);

    public override void OnEnter()
    {
        Fsm.Init(SqStateIdle);
        GameHelper.SetActive(Base, false);
        if (CanvasGroup != null) CanvasGroup.Alpha = 0;
    }

    protected override void Follow(float dt)
    {
        var isBelowTalk = BasePosition.Y > 0 && Model!.AdditionalDisplayLayer is LayerAdditionalDisplay { IsOpponentSpeaking: true };
        // In a battle, both at the top would hide the unit that is hit.
        if (isBelowTalk && Context!.InBattleProgress) (BasePosition, isBelowTalk) = (BasePosition with { Y = Own.Y }, false);
        if (Base != null && CanvasGroup != null)
            Base.AnchoredPosition = new(float.Lerp(BasePosition.X, 0, CanvasGroup.Alpha), isBelowTalk ? BelowTalk : BasePosition.Y, BasePosition.Z);
        // BattleStage fades it in again.
        if (Covers != null && IsAbove && !isBelowTalk) Covers.Alpha = 1 - CanvasGroup!.Alpha;
        base.Follow(dt);
        // Players who read a card or look through a pile must see that, and its buttons.
        GameHelper.SetActive(Base, _current.Unit != null && !Model!.IsBoardCovered);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (_current == _request) return StateStackResult.Yield;
        s.Push(_request.Unit != null ? CoShow() : CoHide());
        // A text that is leaving is still being read.
        if (_request.Unit != null) Note.Show(Model!, _request.Unit, _request.Id);
        return StateStackResult.Yield;
    }

    private IEnumerator CoShow()
    {
        for (var t = 0f; _current.Unit == null && t < Delay; t += Dt)
        {
            if (_request.Unit == null) yield break;
            yield return null;
        }

        (_current, _seen, _turnOf) = (_request, 0, Context!.TurnPlayer);
        BasePosition = PlaceFor(_current.Unit?.Player);
        yield return Fade(1);
    }

    private Vector3 PlaceFor(PlayerContext? player)
    {
        var mayLieAbove = !Context!.InBattleProgress || IsFreeAbove;
        if (player is not { IsOwner: true }) return mayLieAbove ? Other : OtherInBattle;
        return mayLieAbove || player.HandsLayoutMode == HandsLayoutMode.Seq ? OverHand : Own;
    }

    private IEnumerator CoHide()
    {
        var reads = ReadSeconds + LetterSeconds * (Note.AbilityLabel?.Text.Length ?? 0);
        for (; _seen < reads && _request.Unit == null && !TouchDispatcher.IsTouchBegan && !IsInTheWay; _seen += Dt) yield return null;
        if (_request.Unit != null) yield break;
        yield return Fade(0);
        _current = default;
        Note.Show(Model!, null, 0);
    }

    private IEnumerator Fade(float to)
    {
        while (CanvasGroup != null && CanvasGroup.Alpha != to)
        {
            CanvasGroup.Alpha = Math.Clamp(CanvasGroup.Alpha + (to > 0 ? Pace : -Pace) * Dt, 0, 1);
            yield return null;
        }
    }
}

/// <summary>The same beside a choice that an ability asks for.</summary>
public sealed class UIAbilityInfoWithChoose : Component
{
    [Scene] public SceneObject? Base;
    [Scene] public AbilityNote Note = new();

    public UnitContext? Unit { get; private set; }
    public long AbilityId { get; private set; }

    public void Setup(ModelFight model, UnitContext? unit, long abilityId)
    {
        (Unit, AbilityId) = (unit, abilityId);
        GameHelper.SetActive(Base, unit != null);
        Note.Show(model, unit, abilityId);
    }
}
