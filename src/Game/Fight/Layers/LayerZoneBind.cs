namespace Client.Scenes.Fight;

/// <summary>The bound cards of both sides. No button leads here; <see cref="LayerZoneView"/> shows all piles.</summary>
public sealed class LayerZoneBind : LayerViewBase
{
    /// <summary>The first player's, the second's.</summary>
    [Scene] public UIBindView[] Views = [];

    public UIBindView P1View => Views[0];
    public UIBindView P2View => Views[1];

    protected override UnitInfoMode ModeFor(CardNodes? card) => UnitInfoMode.Default;

    public override void Initialize(object?[]? argv) => base.Initialize(argv is [ModelFight model, ..] ? [model, model.Context.P1] : argv);

    protected override void Open()
    {
        foreach (var (i, view) in Views.Index()) view.Setup(Copies, Context!.Players[i]);
    }
}

/// <summary>One player's bound cards. The owner sees which of them are face down for the opponent.</summary>
public sealed class UIBindView : Component
{
    [Scene] public Label? Counter;
    [Scene] public ScrollArea? CardLocator;

    public void Setup(CardCopies copies, PlayerContext player)
    {
        if (Counter != null) Counter.Text = $"{player.BindUnitCount}";
        var cards = player.BindUnits.Select(unit => copies.NewCardIs2DAddCopy(unit, CardLocator?.Content)).OfType<CardNodes>().ToList();
        foreach (var card in cards)
        {
            var isFaceDown = card.Unit!.BindedWithFaceDown;
            card.SetGlowing(isFaceDown, CardGlowType.SkyBlue);
            card.Flip = isFaceDown && !card.IsOwners ? 1 : 0;
        }

        CardRow.LayGrid(CardLocator, cards);
    }
}
