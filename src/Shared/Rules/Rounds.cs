using System.Globalization;

namespace Sixfold.Shared;

/// <summary>
/// Events come round: the rows of a table are one round without gaps, and all of them move on by whole rounds until now lies within.
/// What belongs to an event, its offers at the exchange and its banners, takes its dates from it.
/// </summary>
public static class Rounds
{
    public static void Turn(MasterData data, DateTime now)
    {
        Turn(data.Get<SeasonEventTable>().Records, now, row => row.StartDate, row => row.EndDate, (row, move) => (row.StartDate, row.EndDate) = (move(row.StartDate), move(row.EndDate)));
        Turn(data.Get<ClanEventTable>().Records, now, row => row.StartDate, row => row.GachaEndDate,
            (row, move) => (row.StartDate, row.EndDate, row.GachaEndDate) = (move(row.StartDate), move(row.EndDate), move(row.GachaEndDate)));
        Turn(data.Get<ElementalEventTable>().Records, now, row => row.StartDate, row => row.EndDate, (row, move) => (row.StartDate, row.EndDate) = (move(row.StartDate), move(row.EndDate)));

        var dates = data.Get<SeasonEventTable>().Records.Select(row => (Scene: "SeasonEvent", row.Id, row.StartDate, row.EndDate))
            .Concat(data.Get<ClanEventTable>().Records.Select(row => (Scene: "ClanEvent", row.Id, row.StartDate, EndDate: row.GachaEndDate)))
            .Concat(data.Get<ElementalEventTable>().Records.Select(row => (Scene: "ElementalEvent", row.Id, row.StartDate, row.EndDate)))
            .ToDictionary(row => (row.Scene, $"{row.Id}"), row => (row.StartDate, row.EndDate));
        foreach (var shelf in data.Get<CategoryIconTable>().Records)
            if (dates.TryGetValue((shelf.TransitionScenes02, shelf.Params01), out var held))
                foreach (var offer in data.Get<PrizeExchangeTable>().Records.Where(offer => offer.CategoryId == shelf.CategoryId)) (offer.StartDate, offer.EndDate) = held;
        foreach (var banner in data.Get<BannerTable>().Records)
            if (dates.TryGetValue((banner.TransitionScenes02, banner.Params01), out var held)) (banner.StartDate, banner.EndDate, banner.EventEndDate) = (held.StartDate, held.EndDate, held.EndDate);
    }

    private static void Turn<T>(List<T> rows, DateTime now, Func<T, string> start, Func<T, string> end, Action<T, Func<string, string>> move)
    {
        if (rows.Min(row => Periods.Date(start(row))) is not { } first || rows.Max(row => Periods.Date(end(row))) is not { } last || last <= first) return;
        var shift = Math.Floor((now - first) / (last - first)) * (last - first);
        if (shift == TimeSpan.Zero) return;
        foreach (var row in rows) move(row, date => Periods.Date(date)?.Add(shift).ToString(Json.DateForm, CultureInfo.InvariantCulture) ?? date);
    }
}
