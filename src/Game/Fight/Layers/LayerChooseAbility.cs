using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Asks which ability to use now. Each is shown as its owner's card: a tap reads it, and dragging it up over the line uses it.</summary>
public sealed class LayerChooseAbility : LayerChooseBase
{
    private const string PrefabName = "abilityNodes";
    private const float Scale = 0.95f, BackSeconds = 0.2f, InvokeSeconds = 0.8f;

    [Scene] public ScrollArea? ScrollRect;
    /// <summary>Holds the card that follows the finger.</summary>
    [Scene] public Transform? CardLocator;
    [Scene] public UIUnitWithAbiltiyInfo? AbilityInfo;
    /// <summary>Uses the ability that is being read.</summary>
    [Scene] public Button? DecideButton;
    [Scene] public Image? InvokableImage, ActivableImage;
    [Scene] public float PosYBorderInvoke;

    private readonly List<UIAbilityCard> _abilityCards = [];
    private AbilityContext[] _abilities = [];
    private Func<AbilityContext?> _autoResolverDelegate = () => null;
    private Action<AbilityContext?> _onChosenDelegate = _ => { };
    private UIAbilityCard? _selectedAbility, _draggingAbility, _browsingAbility;
    private bool _isActivate;

    protected override UnitInfoMode InfoMode => UnitInfoMode.MenuAutoAbility;
    /// <summary>An ability that must be used isn't lost by waiting.</summary>
    protected override bool CancelsWhenTimeIsUp => !HasMust;
    protected override bool CancelsWhenDisconnected => _isActivate;
    private bool HasMust => Array.Exists(_abilities, ability => ability.IsMust);

    /// <summary>Mandatory abilities come first: players who just keep tapping pay for nothing, and can still decline the rest.</summary>
    public void Setup(AbilityContext[] abilities, Func<AbilityContext?> autoResolver, Action<AbilityContext?> onChosen, Action onCancel) =>
        (_abilities, _autoResolverDelegate, _onChosenDelegate, OnCancelDelegate, _isActivate) = ([.. abilities.OrderBy(ability => !ability.IsMust)], autoResolver, onChosen, onCancel, Array.Exists(abilities, ability => ability.IsActivated));

    protected override void Open()
    {
        if (AbilityInfo != null) Copies.RootTask.Append(AbilityInfo);
        foreach (var ability in _abilities)
        {
            var card = Copies.NewCardIs2DAddCopy(ability.Owner, ScrollRect?.Content);
            var plate = card == null ? null : Model!.NewObjectAsComponent<UIAbilityCard>(PrefabName);
            if (plate == null) continue;
            GameHelper.SetActive(plate, true);
            plate.Setup(card, ability, Array.Exists(_abilities, other => other != ability && other.Owner == ability.Owner));
            _abilityCards.Add(plate);
        }

        CardRow.Lay(ScrollRect, Copies.CopyCards, Scale, 1);
        BrowseAbility(_abilityCards.FirstOrDefault());
    }

    protected override void InitLayerContext()
    {
        base.InitLayerContext();
        var mode = _isActivate ? "ACTIVATE" : "INVOKE";
        GameHelper.SetActive(CancelButton, !HasMust);
        Place(DecideButton);
        if (CancelLabel != null) CancelLabel.Text = GameData.GetLocalizedText("FIGHT-ABILITY-CANCEL_" + mode);
        if (CaptionLabel != null)
            CaptionLabel.Text =
                GameData.GetLocalizedText("FIGHT-ABILITY-CAPTION_" + (Array.TrueForAll(_abilities, ability => ability.IsMust) ? _abilities.Length == 2 ? "BOTH" : "ALL" : HasMust ? "MUST" : mode));
        GameHelper.SetActive(InvokableImage, !_isActivate);
        GameHelper.SetActive(ActivableImage, _isActivate);
    }

    protected override void Close()
    {
        BrowseAbility(null);
        if (AbilityInfo != null) Copies.RootTask.Remove(AbilityInfo);
        foreach (var plate in _abilityCards)
        {
            plate.Reset();
            GameHelper.SetParentAndResetSRT(plate.Transform, Model!.ObjectFolder);
            Model.DelObject(plate.Object);
        }

        _abilityCards.Clear();
        _selectedAbility = _draggingAbility = null;
    }

    protected override void Resolve() => _onChosenDelegate(_autoResolverDelegate());

    protected override bool Choose(StateStack s)
    {
        if (Model!.SelectedMenuButtonId == MenuButtonId.Decide && _browsingAbility != null)
        {
            _draggingAbility = _browsingAbility;
            s.Swap(CoStateInvoke(_draggingAbility.Card!));
            return false;
        }

        // A touch that begins on the panel holds no card, even when it leaves the panel.
        if (Gesture == null || TouchBegan) _selectedAbility = null;
        if (Gesture == null || IsTouchingPanel) return false;
        var card = GetCardNodesAtNativePosition();
        var plate = _abilityCards.Find(p => p.Card == card);
        if (plate == null && TouchEnded) _selectedAbility = null;
        if (IsDragging && _selectedAbility != null && IsUpright)
        {
            (_draggingAbility, _selectedAbility) = (_selectedAbility, null);
            BrowseAbility(null);
            s.Swap(SqStateDrag);
        }
        else if (TouchBegan) _selectedAbility = plate;
        else if (Tapped && plate != null) BrowseAbility(plate == _browsingAbility ? null : plate);

        return false;
    }

    private void BrowseAbility(UIAbilityCard? plate)
    {
        _browsingAbility?.Card?.GlowOff();
        AbilityInfo?.SetUp(plate?.Ability);
        _browsingAbility = plate;
        if (DecideButton != null) DecideButton.Interactable = plate != null;
        plate?.Card?.GlowOn(CardGlowType.Normal);
    }

    private StateStackResult SqStateDrag(StateStack s)
    {
        var card = _draggingAbility!.Card!;
        if (s.Phase == 0)
        {
            s.Phase = 1;
            ScrollRect!.Enabled = false;
            card.Transform.SetParent(CardLocator, keep: true);
            SoundManager.PlayFight("card_draw");
        }

        var isAbove = card.Transform.AnchoredPosition.Y > PosYBorderInvoke;
        var isLate = Context!.HasJudged || Context.HasTimedOut || Model!.DisconnectedFromRooms;
        if (isLate || Gesture is not { Done: false })
        {
            if (isAbove && !isLate) s.Swap(CoStateInvoke(card));
            else GoBack(s, card);
            return StateStackResult.Yield;
        }

        var (from, to) = (card.Transform.AnchoredPosition, PlaceAtFinger(0.5f, lowest: 0.5f));
        card.Transform.AnchoredPosition = Vector3.Lerp(from, to, float.Lerp(0.1f, 0.5f, Math.Clamp(Vector3.Distance(from, to) / 200, 0, 1)));
        card.Transform.LocalRotation = FightUtil.GetTiltRotationWithInertia(card.Transform.LocalRotation, to - from, 1);
        card.GlowOn(isAbove ? CardGlowType.Ability : CardGlowType.Normal);
        return StateStackResult.Yield;
    }

    /// <summary>The question goes on once the card is back in its row.</summary>
    private void GoBack(StateStack s, CardNodes card)
    {
        s.Swap(SqStateIdle);
        s.Push(SqStateDragCancel(card));
    }

    private IEnumerator SqStateDragCancel(CardNodes card)
    {
        card.GlowOff();
        card.Transform.LocalAngles = Vector3.Zero;
        card.Transform.SetParent(ScrollRect!.Content, keep: true);
        var from = card.Transform.AnchoredPosition;
        CardRow.Lay(ScrollRect, Copies.CopyCards, Scale, 1);
        var to = card.Transform.AnchoredPosition;
        for (var t = 0f; t < 1; t += Dt / BackSeconds)
        {
            card.Transform.AnchoredPosition = Vector3.Lerp(from, to, Tween.At(Ease.OutCubic, t));
            yield return null;
        }

        card.Transform.AnchoredPosition = to;
        ScrollRect.Enabled = true;
        BrowseAbility(_draggingAbility);
    }

    /// <summary>The card swells, fades, and its ability is the answer.</summary>
    private IEnumerator CoStateInvoke(CardNodes card)
    {
        var (plate, turn, size, alpha) = (_draggingAbility!, card.Transform.LocalAngles, card.DeformScale, card.GetCanvasAlpha());
        SoundManager.PlayCommon("decide_big");
        for (var t = 0f; t < 1;)
        {
            t = Math.Clamp(t + Dt / InvokeSeconds, 0, 1);
            card.Transform.LocalAngles = MathHelper.LerpAngle(turn, Vector3.Zero, t * t);
            card.DeformScale = size * (1 + Tween.At(Ease.InBounce, t));
            card.SetCanvasAlpha(alpha * (1 - t * t));
            plate.SetCanvasAlpha(alpha * (1 - t * t));
            yield return null;
        }

        ScrollRect!.Enabled = true;
        _onChosenDelegate(plate.Ability);
    }
}
