using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.Desktop;

/// <summary>After how many days the season's boss appears in the ring, for a player who spends all dice at each visit.</summary>
public sealed class BoardDays
{
    private const int Games = 100, Sides = 6, Longest = 400;

    public BoardDays(MasterData data, SeasonEventRecord held)
    {
        Name = data.Get<TextTable>()[held.EventNameId]?.ja ?? held.EventNameId;
        Lasts = (Periods.Date(held.EndDate) - Periods.Date(held.StartDate))?.Days ?? 0;
        var (dice, most) = (data.Get<SeasonEventDiceTable>()[held.SeasonEventDiceId]!, data.Get<ItemTable>()[held.DiceId]!.MaxPossession);
        var free = data.Get<SeasonEventSpecialDiceTable>().Records.Where(die => die.SpecialDiceGroupId == held.SpecialDiceGroupId && die.FreeFlg != 0)
            .Select(die => die.DiceSpot).ToArray();
        var board = EventBoard.Of(data, held.Id);
        Daily = Days(1);
        EachThirdDay = Days(3);

        double Days(int between) => Enumerable.Range(0, Games).Average(seed => Play(new Random(seed), between));

        int Play(Random chance, int between)
        {
            var state = BoardState.At(board);
            var perVisit = Math.Min(most, between * 24 * 60 / Math.Max(dice.DiceRecoveryMinutes, 1));
            for (var day = 1; day < Longest; day += between)
            {
                int[] throws = [.. Enumerable.Range(0, (int)(day == 1 ? dice.InitialDice : perVisit)).Select(_ => chance.Next(Sides) + 1), .. free];
                foreach (var number in throws) state = BoardWalk.Roll(board, state, number, chance.Next).After;
                if (state.Cards.Count == board.AllCards) return day;
            }

            return Longest;
        }
    }

    public string Name { get; }
    /// <summary>For how many days the board is open.</summary>
    public int Lasts { get; }
    public double Daily { get; }
    public double EachThirdDay { get; }
}
