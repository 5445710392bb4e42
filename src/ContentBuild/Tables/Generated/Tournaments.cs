using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// There is always one tournament, which lasts two weeks; every fourth is a great one, for which the winners of the others have a ticket.
/// What they give is in <c>content/tables/ranks</c>: prizes by the number of wins, and the cards of their packs, which take turns.
/// </summary>
public static class Tournaments
{
    public const int MostWins = 7, MostLosses = 3;
    private const int Days = 14, Kinds = 4, Price = 100, Entries = 3;
    private const long Ticket = 520000101, Title = 3400000511;

    private static readonly DateTime First = new(2024, 1, 1, 5, 0, 0);
    /// <summary>Players keep their results by a tournament's number, so no number is used twice.</summary>
    private static readonly int Count = (int)((Periods.Date(Place.Forever)!.Value - First).TotalDays / Days);

    public static void Add(Rows rows)
    {
        for (var i = 0; i < Count; i++)
        {
            var (start, isGreat) = (First.AddDays(i * Days), i % Kinds == 0);
            rows.Add(new ShopTournamentRecord
            {
                Id = i + 1,
                StartDate = CellReader.Date(start),
                EndDate = CellReader.Date(start.AddDays(Days).AddSeconds(-1)),
                ShopTournamentType = isGreat ? 1 : 0,
                TicketId = isGreat ? Ticket : 0,
                MaxWin = MostWins,
                MaxLose = MostLosses,
                RewardGroupId = isGreat ? 2 : 1,
                PromotionPackGroupId = isGreat ? Kinds : i % Kinds,
                FirstPlaceTicketId = isGreat ? 0 : Ticket,
                FirstPlaceTitleId = isGreat ? Title : 0,
                JoinLimitUseGem = isGreat ? 0 : Entries,
                JoinGemCount = isGreat ? 0 : Price,
            }, Place.Program);
        }
    }
}
