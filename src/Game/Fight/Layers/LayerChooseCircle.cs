using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// Asks for a circle for each of these cards. They wait in a row; the player drags one onto a circle, or presses a circle's button for the one that
/// sticks out. Placed cards can be taken back. When all are placed, that is the answer.
/// </summary>
public sealed partial class LayerChooseCircle : LayerChooseBase
{
    /// <param name="Displaced">The copy of the unit that was there: it comes back if the card is taken back.</param>
    private sealed record ChosenResult(CardNodes Card, CircleController Circle, CardNodes? Displaced);

    /// <summary>The choosing player's, by their ids.</summary>
    [Scene] public CircleController[] Circles = [];
    [Scene] public Transform? CardLocator;
    /// <summary>Each circle's buttons: to put the next card there, and to take it back.</summary>
    [Scene] public Button[] ChoiceButtons = [], BounceButtons = [];

    private readonly List<CardNodes> _stockCards = [];
    private readonly List<ChosenResult> _results = [];
    private PlayerContext _player = null!;
    private UnitContext[] _units = [];
    private Func<CircleId, int, bool> _isSelectableFunc = (_, _) => false;
    private Func<CircleId[]> _autoResolverFunc = () => [];
    private Action<UnitContext[], CircleId[]> _onChosenFunc = (_, _) => { };
    private bool _shouldRest;
    private CardNodes? _selectedCard;
    private CircleId _putCircleId, _bounceCircleId;

    protected override UnitInfoMode InfoMode => UnitInfoMode.MenuCircle;

    public void Setup(PlayerContext player, UnitContext[] units, bool shouldRest, string caption, Func<CircleId, int, bool> isSelectable, Func<CircleId[]> autoResolver,
        Action<UnitContext[], CircleId[]> onChosen, Action? onCancel, AbilityContext? ability)
    {
        (_player, _units, _shouldRest, _isSelectableFunc, _autoResolverFunc, _onChosenFunc) = (player, units, shouldRest, isSelectable, autoResolver, onChosen);
        (CaptionTemplate, OnCancelDelegate, Ability) = (caption, onCancel, ability);
    }

    [SceneCall] public void OnPutCirlceId(int circle) => _putCircleId = (CircleId)circle;
    [SceneCall] public void OnBounceCirlceId(int circle) => _bounceCircleId = (CircleId)circle;

    /// <summary>A press counts only for the current tick.</summary>
    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _putCircleId = _bounceCircleId = CircleId.None;
    }

    protected override void Open()
    {
        foreach (var (i, circle) in Circles.Index())
        {
            circle.Initialize(Model, _player.Index, (CircleId)(i + 1));
            circle.SetModel(Model);
            Copies.NewCardAndSetup(_player.GetFieldUnitAt(circle.Id), circle)?.SetSelectable(IsFree(circle));
        }

        _stockCards.AddRange(_units.Select(unit => Copies.NewCardIs2DAddCopy(unit, CardLocator)).Where(card => card != null)!);
        GoOn(0);
    }

    protected override void Close()
    {
        ShowCursor(null);
        _stockCards.Clear();
        _results.Clear();
        _selectedCard = null;
        foreach (var circle in Circles) Copies.Leave(circle);
    }

    protected override void Resolve() => _onChosenFunc(_units, _autoResolverFunc());

    protected override bool Choose(StateStack s)
    {
        var circle = CircleOf(_putCircleId);
        if (_results.Find(p => p.Circle.Id == _bounceCircleId) is { } result) s.Push(CoStateCardBounce(result));
        else if (circle != null && _selectedCard != null && IsFree(circle)) Place(s, _selectedCard, circle);
        else if (Gesture != null && !IsTouchingPanel) ReadTouch(s, GetCardNodesAtNativePosition());

        return false;
    }

    private void Place(StateStack s, CardNodes card, CircleController circle)
    {
        SoundManager.PlayCommon("decide_small");
        s.Push(CoMoveCallCard(card, circle));
    }

    private void ReadTouch(StateStack s, CardNodes? card)
    {
        // A glowing circle is its own button; if there is a card on it, a tap shows that card's details.
        if (Tapped && card == null && _selectedCard != null && CircleAtFinger is var empty && empty != null && empty.Card == null && IsFree(empty))
        {
            Place(s, _selectedCard, empty);
        }
        else if (Tapped)
        {
            if (card == null) card = CircleAtFinger?.Card;
            if (Copies.BrowsingCard != card) Copies.Browse(card, InfoMode);
            if (card != null && _stockCards.Contains(card)) Select(card);
        }
        else if (IsDragging && PulledCard is var pulled && pulled != null)
        {
            Copies.Browse(null, InfoMode);
            Select(pulled);
            s.Push(SqStateCardDrag);
        }
    }

    /// <summary>The card that the finger came down on, once it is being dragged to a circle: in any direction but down, off the screen.</summary>
    private CardNodes? PulledCard
    {
        get
        {
            var way = Gesture!.TargetP1 - Gesture.TargetP0;
            return way.Length() < Pull || way.Y <= -MathF.Abs(way.X)
                ? null
                : _stockCards.Find(card => card == GetCardNodesAtNativePosition(new(Gesture.P0.X, Gesture.P0.Y)));
        }
    }

    private CircleController? CircleOf(CircleId id) => Circles.SafeGetElementAt((int)id - 1);
    /// <summary>A card there stands for the circle of the board.</summary>
    private CircleController? CircleAtFinger =>
        GetCircleAtNativePosition() is var found && found != null && found.PlayerIndex == _player.Index ? CircleOf(found.Id) : null;

    private bool IsFree(CircleController circle) => _isSelectableFunc(circle.Id, _player.Index) && !_results.Exists(p => p.Circle == circle);
}
