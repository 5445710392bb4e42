namespace Client.DataModel;

/// <summary>What the home screen, stories and events have already shown.</summary>
public sealed partial class GameData
{
    private static readonly StoredObject AdventureInterruptedDataJson = new(() => PrefsKeyOfAdventureInterruptedData, "アドベンチャー中断情報");
    private static readonly StoredObject HomeCharacterSelectDataJson = new(() => PrefsKeyOfHomeCharacterSelectData, "ホームキャラクター選択情報");

    public static string PrefsKeyOfAdventureInterruptedData => PrefsKeyWithEnvironment("InterruptedData");
    public static string PrefsKeyOfHomeCharacterSelectData => PrefsKeyWithEnvironment("HomeCharacterSelectData");
    public static string PrefsKeyOfReleasedClanId => PrefsKeyWithEnvironment("ReleasedClanId");
    public static string PrefsKeyOfReleasedFS => PrefsKeyWithEnvironment("ReleasedFS");
    public static string PrefsKeyOfIsPlayPastAchievementReleaseEffects() => PrefsKeyWithEnvironment("IsPlayPastAchievementReleaseEffects");
    public static string PrefsKeyOfIsPlayStoryAlbumReleaseEffects() => PrefsKeyWithEnvironment("IsPlayStoryAlbumReleaseEffects");
    public static string PrefsKeyOfLastSeasonEventStoryIndex() => PrefsKeyWithEnvironment("LastSeasonEventStoryIndex");
    public static string PrefsKeyOfSeenEventStories(long eventId) => PrefsKeyWithEnvironment($"SeenEventStories{eventId}");
    public static string PrefsKeyOfSeasonEventTipsStepFlag() => PrefsKeyWithEnvironment("SeasonEventTipsStepId");
    public static string PrefsKeyOfSeasonEventDailyLapCountId() => PrefsKeyWithEnvironment("SeasonEventDailyLapCount");

    public static JsonMap GetAdventureInterruptedDataJson() => AdventureInterruptedDataJson.Map;
    public static T GetAdventureInterruptedData<T>(string key, T otherwise) => AdventureInterruptedDataJson.Get(key, otherwise);
    public static void SetAdventureInterruptedData<T>(string key, T value) => AdventureInterruptedDataJson.Set(key, value);

    /// <summary>Which home characters are still new to the player.</summary>
    public static JsonMap GetHomeCharacterSelectDataJson() => HomeCharacterSelectDataJson.Map;
    public static T GetHomeCharacterSelectData<T>(string key, T otherwise) => HomeCharacterSelectDataJson.Get(key, otherwise);
    public static void SetHomeCharacterSelectData<T>(string key, T value) => HomeCharacterSelectDataJson.Set(key, value);

    /// <summary>Clans whose release the home screen still has to celebrate, in order.</summary>
    public static List<long>? GetReleasedClanId() => ReadIds(PrefsKeyOfReleasedClanId)?.ToList();
    public static void SetReleasedClanId(IEnumerable<long>? ids) => WriteIds(PrefsKeyOfReleasedClanId, ids);
    public static List<long>? GetReleasedFS() => ReadIds(PrefsKeyOfReleasedFS)?.ToList();
    public static void SetReleasedFS(IEnumerable<long>? ids) => WriteIds(PrefsKeyOfReleasedFS, ids);

    /// <summary>Remembers the clans that have just opened, with their first leads, until the player has seen them.</summary>
    public static void AddReleased(IEnumerable<long>? clans, IEnumerable<long>? leads)
    {
        SetReleasedClanId((GetReleasedClanId() ?? []).Union(clans ?? []));
        SetReleasedFS((GetReleasedFS() ?? []).Union(leads ?? []));
    }

    public static bool GetIsPlayPastAchievementReleaseEffects() => GetPrefsBoolean(PrefsKeyOfIsPlayPastAchievementReleaseEffects(), false);
    public static void SetIsPlayPastAchievementReleaseEffects(bool flag) => SetPrefsBoolean(PrefsKeyOfIsPlayPastAchievementReleaseEffects(), flag);
    public static bool GetIsPlayStoryAlbumReleaseEffects() => GetPrefsBoolean(PrefsKeyOfIsPlayStoryAlbumReleaseEffects(), false);
    public static void SetIsPlayStoryAlbumReleaseEffects(bool flag) => SetPrefsBoolean(PrefsKeyOfIsPlayStoryAlbumReleaseEffects(), flag);

    public static int GetLastSeasonEventStoryIndex() => GetPrefsInt(PrefsKeyOfLastSeasonEventStoryIndex(), -1);
    public static void SetLastSeasonEventStoryIndex(int index) => SetPrefsInt(PrefsKeyOfLastSeasonEventStoryIndex(), index);
    /// <summary>How many open stories of an event the player has seen. The first one begins by itself.</summary>
    public static int GetSeenEventStories(long eventId) => GetPrefsInt(PrefsKeyOfSeenEventStories(eventId), 1);
    public static void SetSeenEventStories(long eventId, int count) => SetPrefsInt(PrefsKeyOfSeenEventStories(eventId), count);
    public static int GetSeasonEventTipsStepFlag() => GetPrefsInt(PrefsKeyOfSeasonEventTipsStepFlag(), -1);
    public static void SetSeasonEventTipsStepFlag(int id) => SetPrefsInt(PrefsKeyOfSeasonEventTipsStepFlag(), id);
    public static JsonMap? GetSeasonEventDailyLapCount() => ReadObject(PrefsKeyOfSeasonEventDailyLapCountId(), null);
    public static void SetSeasonEventDailyLapCount(JsonMap? value) => WriteObject(PrefsKeyOfSeasonEventDailyLapCountId(), value);
}
