using Client.DataModel.Tables;
using Server.Common;

namespace Client.DataModel;

/// <summary>Milestones of the player that are reported once: here as a line in the log.</summary>
public sealed partial class GameData
{
    private static readonly StoredObject TrackingFlags = new(() => PrefsKeyOfUserTrackingFlags);

    private static readonly Dictionary<string, Func<gv.UserData, int, bool>> Milestones = new()
    {
        ["username"] = (_, _) => HasPrologueFinished,
        ["tutorial"] = (_, _) => HasTutorialStoryFinished,
        ["ride_clear"] = (_, ride) => HasClearedRide(ride),
        ["fg"] = (my, grade) => my.Fg >= grade,
        ["rank"] = (my, rank) => my.Rank >= rank,
        ["rank_legend"] = (my, stage) => my.Rank == gv.Rank_Legend_Id && LegendStageTable?.GetLegendStageNo((int)my.RankPoint) >= stage,
    };

    public static string PrefsKeyOfUserTrackingFlags => PrefsKeyWithEnvironment("UserTrackingFlags");

    public static JsonMap GetUserTrackingFlags() => TrackingFlags.Map;
    public static void SetUserTrackingFlags(JsonMap? value) => WriteObject(PrefsKeyOfUserTrackingFlags, value ?? TrackingFlags.Map);
    public static void CommitUserTrackingFlags() => TrackingFlags.Save();
    public static bool GetUserTrackingFlag(string key) => TrackingFlags.Get(key, false);
    public static void SetUserTrackingFlag(string key, bool value) => TrackingFlags.Set(key, value);

    public static bool TrackUserWithKey(string key) => TrackUserWithRecord(UserTrackingTable?[key]);
    public static bool TrackUserWithToken(string token) => TrackUserWithRecord(UserTrackingTable?.Records.Find(row => row.KestrelToken == token));
    public static bool TrackUserWithRecord(UserTrackingRecord? record) => record != null && TrackUserAutomatically(record, false);

    /// <param name="isBlank">Marks the reached milestones as reported, without reporting them.</param>
    public static void TrackUser(bool isBlank)
    {
        var my = gv.Instance?.My;
        if (my == null) return;
        foreach (var record in UserTrackingTable?.Records ?? [])
            if (record.Once && Milestones.TryGetValue(record.Category, out var reached) && reached(my, record.Args[0])) TrackUserAutomatically(record, isBlank);
    }

    private static bool TrackUserAutomatically(UserTrackingRecord record, bool isBlank)
    {
        if (GetUserTrackingFlag(record.KestrelToken)) return false;
        if (!isBlank) Log.Info($"Milestone: {record.Id} ({record.KestrelToken})");
        SetUserTrackingFlag(record.KestrelToken, record.Once);
        return true;
    }

    private static bool HasClearedRide(int ride)
    {
        var episode = MainStoryDataTable?.Records.Find(story => story.Ride == ride);
        return episode != null && gv.Instance?.UserStoriesList?.Exists(story => story.StoryId == episode.Id && story.IsClear) == true;
    }
}
