using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// Where to, for each of these cards? They wait in a row; the player drags one onto a circle or presses a circle's button for the one that stands out.
/// What is placed can be taken back. When all are placed, that is the answer.
/// </summary>
public sealed partial class LayerChooseCircle : LayerChooseBase
{
    /// <param name="Displaced">The copy of who stood there: it comes back if the card is taken back.</param>
    private sealed record Placing(CardNodes Card, CircleController Circle, CardNodes? Displaced);

    /// <summary>The choosing player's, by their ids.</summary>
    [Scene] public CircleController[] Circles = [];
    [Scene] public Transform? CardLocator;
    /// <summary>Each circle's buttons: to put the next card there, and to take it back.</summary>
    [Scene] public Button[] ChoiceButtons = [], BounceButtons = [];

    private readonly List<CardNodes> _stock = [];
    private readonly List<Placing> _placed = [];
    private PlayerContext _player = null!;
    private UnitContext[] _units = [];
    private Func<CircleId, int, bool> _isSelectable = (_, _) => false;
    private Func<CircleId[]> _autoResolver = () => [];
    private Action<UnitContext[], CircleId[]> _onChosen = (_, _) => { };
    private bool _shouldRest;
    private CardNodes? _selected;
    private CircleId _put, _bounced;

    protected override UnitInfoMode InfoMode => UnitInfoMode.MenuCircle;

    public void Setup(PlayerContext player, UnitContext[] units, bool shouldRest, string caption, Func<CircleId, int, bool> isSelectable, Func<CircleId[]> autoResolver,
        Action<UnitContext[], CircleId[]> onChosen, Action? onCancel, AbilityContext? ability)
    {
        (_player, _units, _shouldRest, _isSelectable, _autoResolver, _onChosen) = (player, units, shouldRest, isSelectable, autoResolver, onChosen);
        (CaptionTemplate, OnCancelDelegate, Ability) = (caption, onCancel, ability);
    }

    [SceneCall] public void OnPutCirlceId(int circle) => _put = (CircleId)circle;
    [SceneCall] public void OnBounceCirlceId(int circle) => _bounced = (CircleId)circle;

    /// <summary>A press counts for the present tick.</summary>
    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _put = _bounced = CircleId.None;
    }

    protected override void Open()
    {
        foreach (var (i, circle) in Circles.Index())
        {
            circle.Initialize(Model, _player.Index, (CircleId)(i + 1));
            circle.SetModel(Model);
            Copies.Add(_player.GetFieldUnitAt(circle.Id), circle)?.SetSelectable(IsFree(circle));
        }

        _stock.AddRange(_units.Select(unit => Copies.Add(unit, CardLocator)).Where(card => card != null)!);
        GoOn(0);
    }

    protected override void Close()
    {
        ShowCursor(null);
        _stock.Clear();
        _placed.Clear();
        _selected = null;
        foreach (var circle in Circles) Copies.Leave(circle);
    }

    protected override void Resolve() => _onChosen(_units, _autoResolver());

    protected override bool Choose(StateStack s)
    {
        var circle = CircleOf(_put);
        if (_placed.Find(p => p.Circle.Id == _bounced) is { } placing) s.Push(CoBounce(placing));
        else if (circle != null && _selected != null && IsFree(circle))
        {
            SoundManager.PlayCommon("decide_small");
            s.Push(CoPlace(_selected, circle));
        }
        else if (Gesture != null && !IsTouchingPanel) ReadTouch(s, GetCardNodesAtNativePosition());

        return false;
    }

    private void ReadTouch(StateStack s, CardNodes? card)
    {
        var isInStock = card != null && _stock.Contains(card);
        if (Tapped)
        {
            if (card == null) card = CircleAtFinger?.Card;
            if (Copies.Browsing != card) Copies.Browse(card, InfoMode);
            if (isInStock) Select(card!);
        }
        else if (IsDragging && isInStock)
        {
            var way = Gesture!.TargetP1 - Gesture.TargetP0;
            if (way.Y < 25 || way.Y < MathF.Abs(1.5f * way.X)) return;
            Copies.Browse(null, InfoMode);
            Select(card!);
            s.Push(SqStateDrag);
        }
    }

    private CircleController? CircleOf(CircleId id) => Circles.SafeGetElementAt((int)id - 1);
    /// <summary>A card there stands for the circle of the board.</summary>
    private CircleController? CircleAtFinger => GetCircleAtNativePosition() is var found && found != null && found.PlayerIndex == _player.Index ? CircleOf(found.Id) : null;

    private bool IsFree(CircleController circle) => _isSelectable(circle.Id, _player.Index) && !_placed.Exists(p => p.Circle == circle);
}
