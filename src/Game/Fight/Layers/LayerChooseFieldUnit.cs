namespace Client.Scenes.Fight;

/// <summary>Which units on the circles? Both fields lie here as copies; whoever may be chosen has a button. The last one that is asked for ends the question.</summary>
public sealed partial class LayerChooseFieldUnit : LayerChooseCardBase
{
    private const int CirclesOfSide = 6, None = -1;

    /// <summary>Six of the first player, six of the second, by their ids.</summary>
    [Scene] public CircleController[] Circles = [];
    /// <summary>Each circle's buttons: to choose its unit, and to take that back.</summary>
    [Scene] public Button[] ChoiceButtons = [], BackButtons = [];

    private int _playerIndex;
    private int _pressed = None;

    protected override UnitInfoMode InfoMode => _playerIndex == 0 ? UnitInfoMode.FieldP1 : UnitInfoMode.FieldP2;

    public void Setup(int playerIndex, Func<UnitContext, bool> isSelectable, Func<UnitContext[]> autoResolver, Action<UnitContext[]> onChosen, Action? onCancel, string caption,
        int maxCount, AdoptionType adoption, AbilityContext? ability)
    {
        _playerIndex = playerIndex;
        Setup(isSelectable, autoResolver, onChosen, onCancel, caption, maxCount, adoption, ability);
    }

    /// <summary>A press counts for the present tick.</summary>
    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _pressed = None;
    }

    [SceneCall] public void OnCircleChoiceButtonClicked(int circle) => _pressed = circle;

    protected override void Open()
    {
        foreach (var (i, circle) in Circles.Index())
        {
            Put(i, circle, Context!.Players[i / CirclesOfSide].FieldUnits.ElementAtOrDefault(i % CirclesOfSide));
        }
    }

    protected override void InitLayerContext()
    {
        base.InitLayerContext();
        GameHelper.SetActive(DecideButton, Adoption == AdoptionType.AllowUntil);
    }

    protected override void Close()
    {
        base.Close();
        foreach (var circle in Circles) Copies.Leave(circle);
    }

    protected override bool Choose(StateStack s)
    {
        if (_pressed == None) return base.Choose(s);
        var (index, card) = (_pressed, Circles[_pressed].Card);
        _pressed = None;
        if (card?.Unit is not { } unit || !IsSelectableDelegate(unit)) return false;
        if (ChoosingCards.Contains(card)) Drop(card);
        else Take(card);
        ShowButtons(index, canChoose: true, ChoosingCards.Contains(card));
        UpdateDecideButton();
        UpdateCaption();
        if (HasEndedChosen) OnChosenDelegate(ChoosingUnits);
        return HasEndedChosen;
    }

    /// <summary>Cards are only read here; their buttons choose them.</summary>
    protected override void ReadTouch(CardNodes? card)
    {
        if (card == null) card = GetFieldCardAtNativePosition();
        BrowseTapped(card, card?.PlayerIndex == 1 ? UnitInfoMode.FieldP2 : UnitInfoMode.FieldP1);
    }

    private void Put(int index, CircleController circle, UnitContext? unit)
    {
        var canChoose = UnitContext.IsValid(unit) && IsSelectableDelegate(unit);
        ShowButtons(index, canChoose, isChosen: false);
        var card = Copies.Add(unit, circle);
        if (card == null) return;
        card.SetSelectable(canChoose);
        circle.SetGlowAmount(canChoose ? 1 : 0);
    }

    private void ShowButtons(int index, bool canChoose, bool isChosen)
    {
        GameHelper.SetActive(ChoiceButtons.SafeGetElementAt(index), canChoose && !isChosen);
        GameHelper.SetActive(BackButtons.SafeGetElementAt(index), canChoose && isChosen);
    }
}
