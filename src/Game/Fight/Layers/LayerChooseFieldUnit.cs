namespace Client.Scenes.Fight;

/// <summary>
/// Asks for units on circles. Both fields are shown as copies; units that may be chosen have a button. Choosing the last one ends the question.
/// </summary>
public sealed class LayerChooseFieldUnit : LayerChooseCardBase
{
    private const int None = -1;
    private const string Choosing = "FIGHT-CAPTION-CHOOSE", Asleep = "FIGHT-CAPTION-ASLEEP";
    /// <summary>The figure's head stays below the button.</summary>
    private const float FigureScale = 0.8f, IconRoom = 14;
    private static readonly Vector3 BesideFigure = new(-62, 26, 0);

    /// <summary>Six of the first player, six of the second, by their ids.</summary>
    [Scene] public CircleController[] Circles = [];
    /// <summary>Each circle's buttons: to choose its unit, and to take that back.</summary>
    [Scene] public Button[] ChoiceButtons = [], BackButtons = [];

    /// <summary>On the buttons that choose: what happens to the unit.</summary>
    [Scene] public Label[] ChoiceTexts = [];
    [Scene] public ClipPlayer? Question;

    /// <summary>Both totals of a battle, while its triggers are revealed.</summary>
    [Scene] public SceneObject? Duel;
    [Scene] public Transform? Arrow;
    /// <summary>Marks the unit that boosts the attacker.</summary>
    [Scene] public Image? BoostMark;
    [Scene] public UIBattlePowerWithChoose[] UIBattlePowers = [];
    /// <summary>The revealed trigger that asks the question.</summary>
    [Scene] public Image? TriggerIcon;

    /// <summary>Shown if a tap beside all units takes the suggested one.</summary>
    [Scene] public SceneObject? GoOn;

    /// <summary>Otherwise choosing the last unit ends the question.</summary>
    private bool ShouldUseDecideButton => Adoption == AdoptionType.AllowUntil;
    private int _playerIndex;
    private string _deed = Choosing;
    /// <summary>The cancel button's place in the layout.</summary>
    private float? _besideDecide;
    private int _circleButtonId = None;
    private UnitContext? _suggested;

    public override bool ShowsDuel => Duel != null && Duel.Active;
    protected override UnitInfoMode InfoMode => _playerIndex == 0 ? UnitInfoMode.FieldP1 : UnitInfoMode.FieldP2;

    public void Setup(int playerIndex, Func<UnitContext, bool> isSelectable, Func<UnitContext[]> autoResolver, Action<UnitContext[]> onChosen, Action? onCancel, string caption,
        int maxCount, AdoptionType adoption, AbilityContext? ability, string deed = Choosing)
    {
        (_playerIndex, _deed, _suggested) = (playerIndex, deed, null);
        Setup(isSelectable, autoResolver, onChosen, onCancel, caption, maxCount, adoption, ability);
    }

    /// <summary>Lets one unit stand out: a single tap anywhere takes it.</summary>
    public void Suggest(UnitContext? unit) => _suggested = unit != null && IsSelectableDelegate(unit) ? unit : null;

    /// <summary>A press counts only for the current tick.</summary>
    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _circleButtonId = None;
    }

    [SceneCall] public void OnCircleChoiceButtonClicked(int circle) => _circleButtonId = circle;

    protected override void Open()
    {
        foreach (var (i, text) in ChoiceTexts.Index()) text.Text = GameData.GetLocalizedText(IsAsleep(i) ? Asleep : _deed);
        GameHelper.SetActive(GoOn, _suggested != null);
        Question?.Play("question");
        foreach (var (i, circle) in Circles.Index()) Put(i, circle, UnitAt(i));
        InitBattleUIs(Context!.AttackContext);
        var trigger = Ability == null ? Context.Players[_playerIndex].TriggerUnit : null;
        GameHelper.SetActive(TriggerIcon, trigger?.HasTrigger == true);
        // The question makes room for the icon.
        if (CaptionLabel != null)
            CaptionLabel.Transform.AnchoredPosition = CaptionLabel.Transform.AnchoredPosition with { X = trigger?.HasTrigger == true ? IconRoom : 0 };
        if (TriggerIcon != null && trigger?.HasTrigger == true)
            TriggerIcon.Sprite = GameData.GetSpriteFromAtlas(GameData.GetTriggerIconAssetName(trigger.TriggerId));
    }

    /// <summary>
    /// Only here can players see who needs the power: the attacker with its booster, against the target.
    /// Without a battle no figures stand up, and the units that may be chosen are the bright ones.
    /// </summary>
    private void InitBattleUIs(AttackContext attack)
    {
        var (offence, booster, defence) = (attack.GetOffenceUnit(), attack.GetBoosterUnit(), attack.GetDefenceUnit());
        var fights = Context!.InDriveStep && UnitContext.IsValid(offence) && UnitContext.IsValid(defence);
        GameHelper.SetActive(Duel, fights);
        GameHelper.SetActive(BoostMark, fights && UnitContext.IsValid(booster) && booster.OnCircle);
        if (!fights) return;
        foreach (var unit in (UnitContext?[])[offence, booster, defence]) StandUp(unit);
        UIBattlePowers.SafeGetElementAt(offence!.Player!.Index)?.SetPower([offence, booster]);
        UIBattlePowers.SafeGetElementAt(defence!.Player!.Index)?.SetPower([defence]);
        if (Arrow != null) Arrow.LocalAngles = new(0, 0, offence.Player.IsOwner ? 0 : 180);
        if (BoostMark == null || !UnitContext.IsValid(booster)) return;
        GameHelper.SetParentAndResetSRT(BoostMark.Transform, CircleOf(booster)?.Transform);
        BoostMark.Transform.AnchoredPosition = BesideFigure;
    }

    private CircleController? CircleOf(UnitContext unit) => Circles.SafeGetElementAt(unit.Player!.Index * FightDefines.CirclesOfSide + (int)unit.CircleId - 1);

    private void StandUp(UnitContext? unit)
    {
        if (!UnitContext.IsValid(unit) || !unit.OnCircle) return;
        var circle = CircleOf(unit);
        var figure = circle == null ? null : Model!.NewSubstance(unit, is3D: false);
        if (circle == null || figure == null) return;
        if (circle.UnitSlot != null) circle.UnitSlot.AnchoredPosition = new(0, -115, 0);
        GameHelper.SetParentAndResetSRT(figure.Transform, circle.UnitSlot);
        figure.SetScale(FigureScale);
        GameHelper.SetActive(circle.UnitSlot, true);
        circle.SetSubstance(figure);
    }

    protected override void InitLayerContext()
    {
        if (CancelButton != null)
        {
            // If a tap decides, the cancel button is alone.
            var place = CancelButton.Transform.AnchoredPosition;
            _besideDecide ??= place.X;
            CancelButton.Transform.AnchoredPosition = place with { X = ShouldUseDecideButton ? _besideDecide.Value : 0 };
        }

        base.InitLayerContext();
        GameHelper.SetActive(DecideButton, ShouldUseDecideButton);
    }

    protected override void Close()
    {
        base.Close();
        foreach (var circle in Circles) Copies.Leave(circle);
    }

    protected override bool Choose(StateStack s)
    {
        if (_circleButtonId == None) _circleButtonId = TappedCircle();
        if (_circleButtonId == None) return base.Choose(s);
        var (index, card) = (_circleButtonId, Circles[_circleButtonId].Card);
        _circleButtonId = None;
        if (card?.Unit is not { } unit || !IsSelectableDelegate(unit)) return false;
        if (ChoosingCards.Contains(card)) Drop(card);
        else Take(card);
        UpdateChoiceButton(index, canChoose: true, ChoosingCards.Contains(card));
        UpdateDecideButton();
        UpdateCaption();
        if (HasEndedChosen) OnChosenDelegate(ChoosingUnits);
        return HasEndedChosen;
    }

    private CardNodes? TouchedCard => GetCardNodesAtNativePosition() is var card && card != null ? card : GetFieldCardAtNativePosition();

    /// <summary>A tap on a unit means the same as its button.</summary>
    private int TappedCircle()
    {
        if (!Tapped || IsTouchingPanel) return None;
        var card = TouchedCard;
        // A unit that can't be chosen counts as beside the question, too: a long tap shows its details.
        var unit = card?.Unit is { } touched && IsSelectableDelegate(touched) ? touched : IsBesideAll ? _suggested : null;
        return unit == null ? None : Array.FindIndex(Circles, circle => circle.Card?.Unit == unit);
    }

    /// <summary>The tap neither puts a card away nor presses a button.</summary>
    private bool IsBesideAll => Copies.BrowsingCard == null && !IsTouchingButton;

    /// <summary>A tap shows the details of a unit that can't be chosen, unless it takes the suggested one; for all others it takes a long tap.</summary>
    protected override void ReadTouch(CardNodes? card)
    {
        card = TouchedCard;
        var mode = card?.PlayerIndex == 1 ? UnitInfoMode.FieldP2 : UnitInfoMode.FieldP1;
        if (!LongTapped)
        {
            BrowseTapped(card, mode);
            return;
        }

        Copies.Toggle(card, mode);
        ReleaseGesture();
    }

    /// <summary>Only if the button would just say "choose": a sleeping unit needn't be put to sleep again.</summary>
    private bool IsAsleep(int index) => _deed == Choosing && UnitAt(index) is { Paralyzed: true };

    private UnitContext? UnitAt(int index) =>
        Context!.Players[index / FightDefines.CirclesOfSide].FieldUnits.ElementAtOrDefault(index % FightDefines.CirclesOfSide);

    private void Put(int index, CircleController circle, UnitContext? unit)
    {
        var canChoose = UnitContext.IsValid(unit) && IsSelectableDelegate(unit);
        UpdateChoiceButton(index, canChoose, isChosen: false);
        var card = Copies.NewCardAndSetup(unit, circle);
        if (card == null) return;
        card.SetSelectable(canChoose);
        var isSpent = canChoose && IsSpent(unit!);
        if (isSpent) card.SetToneDown(true);
        circle.SetGlowAmount(canChoose && !isSpent && (_suggested == null || _suggested == unit) ? 1 : 0);
    }

    /// <summary>More power is wasted on a unit that has already fought, and a unit in the back row can't attack again.</summary>
    private bool IsSpent(UnitContext unit) => Context!.TurnProgress switch
    {
        TurnProgressId.DriveStep_SelectStand => !FightUtil.IsFrontCircle(unit.CircleId),
        TurnProgressId.DriveStep_SelectPowerPlus => unit.IsResting
            && unit.UniqueId != Context.AttackContext.OffenceId && unit.UniqueId != Context.AttackContext.BoosterId,
        _ => false,
    };

    private void UpdateChoiceButton(int index, bool canChoose, bool isChosen)
    {
        GameHelper.SetActive(ChoiceButtons.SafeGetElementAt(index), canChoose && !isChosen);
        GameHelper.SetActive(BackButtons.SafeGetElementAt(index), canChoose && isChosen);
    }
}
