namespace Client.DataModel;

/// <summary>What fights save for the next start: decks, the friend room to rejoin, a tournament's reward.</summary>
public sealed partial class GameData
{
    public static string PrefsKeyOfLastDeckId(FightType fightType) => PrefsKeyWithEnvironment("LastDeckId." + fightType);
    public static string PrefsKeyOfUserDeckOrders => PrefsKeyWithEnvironment("UserDeckOrders");
    public static string PrefsKeyOfJoinRoomName => PrefsKeyWithEnvironment("FriendFight.RoomName");
    public static string PrefsKeyOfIsEntry => PrefsKeyWithEnvironment("FriendFight.IsEntry");
    public static string PrefsKeyOfUseTimerRoom => PrefsKeyWithEnvironment("FriendFight.UseTimer");
    public static string PrefsKeyOfRewardShopTournament => PrefsKeyWithEnvironment("RewardShopTournamentId");
    public static string PrefsKeyOfLastShopTournamentCheckTime => PrefsKeyWithEnvironment("LastShopTournamentCheckTime");
    public static string PrefsKeyOfCpuFriendRequest(long deckId) => PrefsKeyWithEnvironment($"CpuFriendRequest{deckId}");
    public static string PrefsKeyOfCharacterFightOpenFightersGrade() => PrefsKeyWithEnvironment("CharacterFightOpenFightersGrade");
    public static string PrefsKeyOfSeasonId() => PrefsKeyWithEnvironment("SeasonId");

    /// <summary>Older versions stored one deck for all fights: it is the initial value for each kind.</summary>
    public static long GetLastSelectedDeckId(FightType fightType) =>
        GetPrefsLong(PrefsKeyOfLastDeckId(fightType), GetPrefsLong(PrefsKeyOfLastDeckId(FightType.None), 0));
    public static void SetLastSelectedDeckId(FightType fightType, long deckId) => SetPrefsLong(PrefsKeyOfLastDeckId(fightType), deckId);
    public static void ResetLastSelectDeckId(FightType fightType) => SetLastSelectedDeckId(fightType, 0);

    /// <summary>Deck ids as the player arranged them; null until then.</summary>
    public static long[]? GetUserDeckOrders() => ReadIds(PrefsKeyOfUserDeckOrders);
    public static void SetUserDeckOrders(IEnumerable<long>? value)
    {
        if (value != null) WriteIds(PrefsKeyOfUserDeckOrders, value);
    }

    /// <summary>The friend room to rejoin after a restart.</summary>
    public static string JoinRoomName => GetJoinRoomName();
    public static bool Joined => JoinRoomName != "";
    public static bool IsEntry => GetIsEntry();
    public static string GetJoinRoomName() => GetPrefsString(PrefsKeyOfJoinRoomName, "");
    public static void SetJoinRoomName(string roomName) => SetPrefsString(PrefsKeyOfJoinRoomName, roomName);
    public static void ResetJoinRoomName() => SetJoinRoomName("");
    public static bool GetIsEntry() => GetPrefsBoolean(PrefsKeyOfIsEntry, false);
    public static void SetIsEntry(bool value) => SetPrefsBoolean(PrefsKeyOfIsEntry, value);
    public static bool GetUseTimerRoom() => GetPrefsBoolean(PrefsKeyOfUseTimerRoom, false);
    public static void SetUseTimerRoom(bool value) => SetPrefsBoolean(PrefsKeyOfUseTimerRoom, value);

    /// <summary>A won tournament fight whose reward hasn't been shown yet.</summary>
    public static bool GetRewardShopTournament() => GetPrefsBoolean(PrefsKeyOfRewardShopTournament, false);
    public static void SetRewardShopTournament(bool value) => SetPrefsBoolean(PrefsKeyOfRewardShopTournament, value);
    public static DateTime GetLastShopTournamentCheckTime() => ReadDate(PrefsKeyOfLastShopTournamentCheckTime, DateTime.MinValue);
    public static void SetLastShopTournamentCheckTime(DateTime value) => WriteDate(PrefsKeyOfLastShopTournamentCheckTime, value);

    public static bool GetCpuFriendRequest(long deckId) => GetPrefsBoolean(PrefsKeyOfCpuFriendRequest(deckId), false);
    public static void SetCpuFriendRequest(long deckId) => SetPrefsBoolean(PrefsKeyOfCpuFriendRequest(deckId), true);

    /// <summary>The grade up to which the player has seen the list of fighters.</summary>
    public static int GetCharacterFightOpenFightersGrade() => GetPrefsInt(PrefsKeyOfCharacterFightOpenFightersGrade(), -1);
    public static void SetCharacterFightOpenFightersGrade(int fg) => SetPrefsInt(PrefsKeyOfCharacterFightOpenFightersGrade(), fg);
    /// <summary>The season whose start the player has seen.</summary>
    public static long GetSeasonId() => GetPrefsLong(PrefsKeyOfSeasonId(), -1);
    public static void SetSeasonId(long id) => SetPrefsLong(PrefsKeyOfSeasonId(), id);
}
