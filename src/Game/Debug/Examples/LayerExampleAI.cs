using Client.Scenes.Fight;
using Client.Scenes.Fight.AI;

namespace Client.Scenes.DebugMenu.Examples;

/// <summary>Deals sample cards, lets a computer player think about them, and shows what it has chosen.</summary>
public abstract class LayerExampleAI : LayerExample
{
    private static readonly long[] SampleIds =
    [
        11101011011, 11101021011, 11101031011, 11101041011, 11101051011, 11101061011, 11101071011, 11201011011, 11201021011, 11201031011,
        11201041011, 11201051011, 11201061011, 11201071011, 11201081011, 11201091011, 11201101011, 11201111011, 11201111021, 11201121011,
        11202011011, 11202021011, 11202031011, 11202041011, 11202051011, 11202061011, 11203011011, 11203021011, 11203031011, 11203041011,
    ];

    private readonly AIManager _minds = new();

    [Scene] public Label? HandLabel, ResultLabel;

    /// <summary>The controller whose decision is shown.</summary>
    public AIPhaseController? test { get; private set; }

    protected abstract string ResultHead { get; }

    protected abstract void Deal(PlayerContext player, Queue<long> cards);
    protected abstract void Think(StateStack s, AIPhaseController mind, FightContext fight);

    protected override StateStackResult SqStateIdle(StateStack s)
    {
        if (Clicked.Id == ExampleButtonId.Start) s.Push(CoAsk(s));
        return StateStackResult.Yield;
    }

    private IEnumerator CoAsk(StateStack s)
    {
        var fight = NewFight();
        Deal(fight.P1, new(SampleIds.Where(id => GameData.UnitTable?[id] != null).OrderBy(_ => Chance.Show.Float(0, 1))));
        _minds.PushStateLoadPhaseAI(s, fight);
        yield return null;
        test = fight.P1.AIController;
        if (test != null) Think(s, test, fight);
        yield return null;
        Tell(ResultLabel, ResultHead, (test?.Result.UnitUniqueIds ?? []).Select(fight.P1.FindUnitWithUniqueId));
    }

    /// <summary>A fight of two computers without cards.</summary>
    private static FightContext NewFight()
    {
        var settings = new SettingData { PreemptiveUserId = 1 };
        foreach (var (i, player) in settings.Players.Index()) (player.UserId, player.IsCpu, player.DeckId) =
            (i + 1, true, GameData.DeckTable?.Records.FirstOrDefault()?.Id ?? 0);
        var model = FightWiring.New();
        model.Context.SetSettingData(settings);
        model.Context.SetPreemptiveIndex(0);
        model.Setup(settings);
        return model.Context;
    }

    protected void DealHand(PlayerContext player, Queue<long> cards, int count)
    {
        for (var i = 0; i < count && cards.Count > 0; i++) player.AddHandUnit(Take(player, cards));
        Tell(HandLabel, "手札カード", player.HandUnits);
    }

    protected static UnitContext Take(PlayerContext player, Queue<long> cards)
    {
        var unit = new UnitContext();
        unit.Setup(player, cards.Dequeue(), 0, needsNewUniqueId: true);
        player.AddUnit(unit);
        return unit;
    }

    protected static void Tell(Label? label, string head, IEnumerable<UnitContext?> units)
    {
        var cards = units.OfType<UnitContext>().Select(unit => $"G{unit.Grade} : {unit.Name}\n");
        label?.Text = $"◆{GameData.GetFixedText(head)}◆\n" + string.Concat(cards);
    }
}

/// <summary>Which cards to keep.</summary>
public sealed class LayerDebugMenuExampleAIMulligan : LayerExampleAI
{
    protected override string ResultHead => "残すカード";

    protected override void Deal(PlayerContext player, Queue<long> cards) => DealHand(player, cards, 5);
    protected override void Think(StateStack s, AIPhaseController mind, FightContext fight) =>
        mind.PushStateMulliganPhaseAI(s, fight, fight.P1.Index, _ => { });
}

/// <summary>Which card to ride.</summary>
public sealed class LayerDebugMenuExampleAIRide : LayerExampleAI
{
    [Scene] public Label? SHLabel;

    protected override string ResultHead => "ライドするカード";

    protected override void Deal(PlayerContext player, Queue<long> cards)
    {
        var lead = Take(player, cards);
        player.SetFieldUnitAt(CircleId.S, lead);
        Tell(SHLabel, "スピアヘッド", [lead]);
        DealHand(player, cards, Chance.Show.Int(1, 6));
    }

    protected override void Think(StateStack s, AIPhaseController mind, FightContext fight) => mind.PushStateRidePhaseAI(s, fight, fight.P1.Index, _ => { });
}
