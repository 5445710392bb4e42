using Client.DataModel;
using Client.Scenes.Fight;
using Client.Scenes.Fight.AI;

namespace Client.Scenes.DebugMenu.Examples;

/// <summary>Deals sample cards and shows what the phase AI that stands in the screen has chosen of them.</summary>
public abstract class LayerExampleAI : LayerExample
{
    private static readonly long[] SampleIds =
    [
        11101011011, 11101021011, 11101031011, 11101041011, 11101051011, 11101061011, 11101071011, 11201011011, 11201021011, 11201031011,
        11201041011, 11201051011, 11201061011, 11201071011, 11201081011, 11201091011, 11201101011, 11201111011, 11201111021, 11201121011,
        11202011011, 11202021011, 11202031011, 11202041011, 11202051011, 11202061011, 11203011011, 11203021011, 11203031011, 11203041011,
    ];

    [Scene] public Label? HandLabel, ResultLabel;
    [Scene] public AIPhaseController? test;

    protected abstract string ResultHead { get; }

    /// <summary>Deals, and answers the side that the AI chooses for.</summary>
    protected abstract PlayerContext Deal(Queue<long> cards);

    protected override StateStackResult SqStateIdle(StateStack s)
    {
        if (s.Phase == 0)
        {
            if (ButtonName != "Start") return StateStackResult.Yield;
            s.SetPhase(1);
            s.Extra = Deal(new(SampleIds.Where(id => GameData.UnitTable?[id] != null).OrderBy(_ => Chance.Show.Float(0, 1))));
            return StateStackResult.Yield;
        }

        s.SetPhase(0);
        var player = (PlayerContext)s.Extra!;
        Tell(ResultLabel, ResultHead, (test?.Result.UnitUniqueIds ?? []).Select(player.FindUnitWithUniqueId));
        return StateStackResult.Yield;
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
        if (label != null) label.Text = $"◆{head}◆\n" + string.Concat(units.OfType<UnitContext>().Select(unit => $"G{unit.Grade} : {unit.Name}\n"));
    }
}

/// <summary>Which cards to keep.</summary>
public sealed class LayerDebugMenuExampleAIMulligan : LayerExampleAI
{
    protected override string ResultHead => "残すカード";

    protected override PlayerContext Deal(Queue<long> cards)
    {
        var player = new PlayerContext();
        player.SetPreemptiveId(0);
        DealHand(player, cards, 5);
        return player;
    }
}

/// <summary>Which card to ride.</summary>
public sealed class LayerDebugMenuExampleAIRide : LayerExampleAI
{
    [Scene] public Label? SHLabel;

    protected override string ResultHead => "ライドするカード";

    protected override PlayerContext Deal(Queue<long> cards)
    {
        var player = new PlayerContext();
        player.SetPreemptiveId(0);
        var lead = Take(player, cards);
        player.SetFieldUnitAt(CircleId.S, lead);
        Tell(SHLabel, "スピアヘッド", [lead]);
        DealHand(player, cards, Chance.Show.Int(1, 6));
        return player;
    }
}
