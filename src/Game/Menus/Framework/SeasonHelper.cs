using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>The current ranked season, and whether the player has seen it begin. Without one, the table's first counts.</summary>
public static class SeasonHelper
{
    private static List<SeasonRecord> All => GameData.SeasonTable?.Records ?? [];

    public static SeasonRecord? GetCurrentSeasonRecord() => Periods.Season(GameData.Master, Director.CurrentTime);
    public static long GetCurrentSeasonId() => IdOf(GetCurrentSeasonRecord());

    /// <summary>The last season that had ended when the current one began.</summary>
    public static SeasonRecord? GetPrevSeasonRecord() => Periods.Date(GetCurrentSeasonRecord()?.StartDate ?? "") is not { } start ? null
        : All.Where(season => Periods.Date(season.EndDate) <= start).MaxBy(season => Periods.Date(season.EndDate));

    public static long GetPrevSeasonId() => IdOf(GetPrevSeasonRecord());

    /// <summary>The season that the player saw last.</summary>
    public static long GetParticipateSeasonId() => GameData.GetSeasonId() is >= 1 and var seen ? seen : GetPrevSeasonId();
    public static SeasonRecord? GetParticipateSeasonRecord() => GameData.SeasonTable?[GetParticipateSeasonId()];

    /// <summary>How long a season still runs: in days, on its last day in hours. Empty when it is over.</summary>
    public static string TimeLeft(SeasonRecord? season) => ((Periods.Date(season?.EndDate ?? "") ?? default) - Director.CurrentTime) switch
    {
        { Days: > 0 and var days } => GameData.GetLocalizedText("HOME_DAYS_LEFT", days),
        { Ticks: > 0, Hours: var hours } => GameData.GetLocalizedText("SEASON_HOURS_LEFT", Math.Max(1, hours)),
        _ => "",
    };

    /// <summary>True until the home screen has announced the new season to the player.</summary>
    public static bool HasSeasonChanged()
    {
        if (!TutorialManager.Instance.HasTutorialFinished) return false;
        if (GameData.GetSeasonId() == -1) GameData.SetSeasonId(GetCurrentSeasonId());
        return GameData.GetSeasonId() != GetCurrentSeasonId();
    }

    private static long IdOf(SeasonRecord? season) => (season ?? All.FirstOrDefault())?.Id ?? 0;
}
