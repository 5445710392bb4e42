using System.Globalization;

namespace Sixfold.Shared;

/// <summary>
/// Events recur: the rows of a table are one round without gaps, and all of them move on by whole rounds until the present lies within.
/// Whatever belongs to an event (offers at the exchange, missions, banners) takes its dates from it.
/// </summary>
public static class Rounds
{
    /// <summary>The type of login cards that are only there for a short time, and the number of years for which the table has them.</summary>
    private const int ShortCards = 2, YearsOfCards = 2;

    public static void Turn(MasterData data, DateTime now)
    {
        Turn(data.Get<SeasonEventTable>().Records, now, row => row.StartDate, row => row.EndDate,
            (row, move) => (row.StartDate, row.EndDate) = (move(row.StartDate), move(row.EndDate)));
        Turn(data.Get<ClanEventTable>().Records, now, row => row.StartDate, row => row.GachaEndDate,
            (row, move) => (row.StartDate, row.EndDate, row.GachaEndDate) = (move(row.StartDate), move(row.EndDate), move(row.GachaEndDate)));
        Turn(data.Get<ElementalEventTable>().Records, now, row => row.StartDate, row => row.EndDate,
            (row, move) => (row.StartDate, row.EndDate) = (move(row.StartDate), move(row.EndDate)));
        TurnYears([.. data.Get<LoginBonusDateTable>().Records.Where(card => card.LoginBonusType == ShortCards)], now);

        var dates = data.Get<SeasonEventTable>().Records.Select(row => (row.Id, row.StartDate, row.EndDate))
            .Concat(data.Get<ClanEventTable>().Records.Select(row => (row.Id, row.StartDate, EndDate: row.GachaEndDate)))
            .Concat(data.Get<ElementalEventTable>().Records.Select(row => (row.Id, row.StartDate, row.EndDate)))
            .ToDictionary(row => $"{row.Id}", row => (row.StartDate, row.EndDate));
        // An event's own shelf is the first one that leads to it. Others only tell where to earn what they take.
        foreach (var shelf in data.Get<CategoryIconTable>().Records.DistinctBy(shelf => shelf.Params01))
            if (dates.TryGetValue(shelf.Params01, out var held))
                foreach (var offer in data.Get<PrizeExchangeTable>().Records.Where(offer => offer.CategoryId == shelf.CategoryId))
                    (offer.StartDate, offer.EndDate) = held;
        foreach (var missions in data.Get<EventQuestGroupTable>().Records)
            // Missions end with the fights, which a fair's draw outlasts.
            if (dates.TryGetValue($"{missions.Id}", out var held))
                (missions.StartDate, missions.EndDate) = (held.StartDate, data.Get<ClanEventTable>()[missions.Id]?.EndDate ?? held.EndDate);
        foreach (var banner in data.Get<BannerTable>().Records)
            if (dates.TryGetValue(banner.Params01, out var held))
                (banner.StartDate, banner.EndDate, banner.EventEndDate) = (held.StartDate, held.EndDate, held.EndDate);
    }

    private static void Turn<T>(List<T> rows, DateTime now, Func<T, string> start, Func<T, string> end, Action<T, Func<string, string>> move)
    {
        if (rows.Min(row => Periods.Date(start(row))) is not { } first || rows.Max(row => Periods.Date(end(row))) is not { } last || last <= first) return;
        var shift = Math.Floor((now - first) / (last - first)) * (last - first);
        if (shift == TimeSpan.Zero) return;
        foreach (var row in rows) move(row, date => Periods.Date(date)?.Add(shift).ToString(Json.DateForm, CultureInfo.InvariantCulture) ?? date);
    }

    /// <summary>A card for a time of the year returns on its date, leap years or not.</summary>
    private static void TurnYears(LoginBonusDateRecord[] cards, DateTime now)
    {
        if (cards.Min(card => Periods.Date(card.StartDate)) is not { } first) return;
        var years = now.Year - first.Year;
        if (now < first.AddYears(years)) years--;
        var shift = (int)Math.Floor((double)years / YearsOfCards) * YearsOfCards;
        foreach (var card in cards) (card.StartDate, card.EndDate) = (Moved(card.StartDate), Moved(card.EndDate));

        string Moved(string date) => Periods.Date(date)?.AddYears(shift).ToString(Json.DateForm, CultureInfo.InvariantCulture) ?? date;
    }
}
