using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>The ranked season that runs, and whether the player has seen it begin.</summary>
public static class SeasonHelper
{
    public static SeasonRecord? GetCurrentSeasonRecord() => NotBuilt.Answer<SeasonRecord>();
    public static long GetCurrentSeasonId() => NotBuilt.Answer(0L);
    public static SeasonRecord? GetPrevSeasonRecord() => NotBuilt.Answer<SeasonRecord>();
    public static long GetPrevSeasonId() => NotBuilt.Answer(0L);
    public static long GetParticipateSeasonId() => NotBuilt.Answer(0L);
    public static SeasonRecord? GetParticipateSeasonRecord() => NotBuilt.Answer<SeasonRecord>();
    public static bool HasSeasonChanged() => NotBuilt.Answer(false);
}
