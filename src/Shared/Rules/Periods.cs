using System.Globalization;

namespace Sixfold.Shared;

/// <summary>What is running: both ends count. A row whose dates can't be read never runs.</summary>
public static class Periods
{
    /// <summary>Game days begin at this hour.</summary>
    public const int FirstHour = 5;

    public static SeasonRecord? Season(MasterData data, DateTime now) => data.Get<SeasonTable>().Records.Find(row => Runs(row.StartDate, row.EndDate, now));
    public static ShopTournamentRecord? ShopTournament(MasterData data, DateTime now) =>
        data.Get<ShopTournamentTable>().Records.Find(row => Runs(row.StartDate, row.EndDate, now));
    public static SeasonEventRecord? SeasonEvent(MasterData data, DateTime now) =>
        data.Get<SeasonEventTable>().Records.Find(row => Runs(row.StartDate, row.EndDate, now));
    /// <summary>Fights end earlier than the event: its draw stays open.</summary>
    public static ClanEventRecord? ClanEvent(MasterData data, DateTime now) =>
        data.Get<ClanEventTable>().Records.Find(row => Runs(row.StartDate, row.GachaEndDate, now));
    public static ElementalEventRecord? ElementalEvent(MasterData data, DateTime now) =>
        data.Get<ElementalEventTable>().Records.Find(row => Runs(row.StartDate, row.EndDate, now));

    public static bool Runs(string start, string end, DateTime now) => Date(start) is { } from && Date(end) is { } to && from <= now && now <= to;

    /// <summary>A date as tables write it; null when it can't be read.</summary>
    public static DateTime? Date(string date) => DateTime.TryParse(date, CultureInfo.InvariantCulture, out var time) ? time : null;
}
