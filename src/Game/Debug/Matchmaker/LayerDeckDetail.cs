namespace Client.Scenes.Matchmaker;

/// <summary>What is in a deck.</summary>
public sealed class LayerDeckDetail : LayerMatchmaker
{
    [Scene] public Label? NameLabel, CardsLabel;

    protected override StateStackDelegate First => SqStateIdle;

    public static void Open(StateStack s, SceneLayerBase from, DeckSelectRecord deck) => from.Open<LayerDeckDetail>(s, "Matchmaker_DeckDetail", more: [deck]);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv is not [_, DeckSelectRecord deck, ..]) return;
        if (NameLabel != null) NameLabel.Text = deck.Name;
        var player = new Fight.SettingData.Player();
        if (deck.IsLocal) player.Setup(deck.Id, overrideUserName: false);
        else if (Server.Common.gv.GetDeckAtDeckId(deck.Id) is { } own) player.Setup(own);
        var lines = player.DeckItems.GroupBy(card => card.UnitId).Select(cards => $"{cards.Count()} × {GameData.UnitIdToUnitName(cards.Key, false)}");
        if (CardsLabel != null) CardsLabel.Text = string.Join('\n', lines);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Clicked.Id == MatchmakerButtonId.Exit) s.Push(SqStateExit);
        if (Clicked.Id == MatchmakerButtonId.Back) Leave();
        return StateStackResult.Yield;
    }
}
