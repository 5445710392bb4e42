using System.Globalization;
using Server.Common;
using Sixfold.Shared.Rooms;

namespace Client.Scenes.Menus;

/// <summary>Whom to look for: players just as good at first, then anybody near. Rooms show the same properties that the filters ask for.</summary>
public sealed partial class LayerFightReceptionAutoMatch
{
    public const string RoomPhaseKeyName = "C0", EnvironmentKeyName = "C1", IsExistBattleVersionKeyName = "C2", AutoMatchKeyName = "C3", WinRateKeyName = "C4";
    public const string ReadyKeyName = "Ready", SettingsKeyName = "Settings", LobbyName = Lobbies.Opponents;
    private const int SearchWinRateMultiplier = 30, MaxRetrySearchWinRate = 3, MaxRankHistoryLength = 5, MaxPlayer = 2;

    public static int GetMySubRank() => GameData.RankTable?[gv.Instance?.My?.Rank ?? 0]?.SubRank ?? 0;
    public static int GetMyWinRate() => gv.Instance?.My is { } my ? WinRate(my.RankFightCount, my.RankRecentResults) : 0;

    /// <summary>The share of wins in percent, over the latest fights.</summary>
    public static int WinRate(int fights, int recentWins) => fights < 1 ? 0 : recentWins * 100 / Math.Min(fights, MaxRankHistoryLength);

    public static string Filter(int environment, int subRank, int winRate, int range, int trials) =>
        BaseFilter(environment) + RankFilter(subRank, range) + WinRateFilter(winRate, trials);

    /// <summary>Finds open rooms on the same server and with the same version of fights.</summary>
    private static string BaseFilter(int environment) =>
        $"{RoomPhaseKeyName} = 0 AND {EnvironmentKeyName} = {environment.ToString(CultureInfo.InvariantCulture)} AND {IsExistBattleVersionKeyName} = 1";

    private static string RankFilter(int own, int range) =>
        range == 0 ? $" AND {AutoMatchKeyName} = {own}"
        : own + range >= (int)RankGroup.Legend ? Between(AutoMatchKeyName, (int)RankGroup.Legend, own - range)
        : own - range <= 0 ? $" AND {AutoMatchKeyName} <= {own + range}"
        : Between(AutoMatchKeyName, own + range, own - range);

    /// <summary>Finds players who win about as often. The last try accepts anybody.</summary>
    private static string WinRateFilter(int own, int trials)
    {
        var width = SearchWinRateMultiplier * trials;
        return trials >= MaxRetrySearchWinRate ? ""
            : own + width / 2 >= 100 ? $" AND {WinRateKeyName} >= {100 - width}"
            : own - width / 2 <= 0 ? $" AND {WinRateKeyName} <= {width}"
            : Between(WinRateKeyName, own + width / 2, own - width / 2);
    }

    private static string Between(string key, int most, int least) => $" AND {key} <= {most} AND {key} >= {least}";

    /// <summary>How far from the player's own rank each pass looks.</summary>
    private static int[] Ranges() =>
        IsMatchInfo(FightMode.ShopTournament, RankGroup.B) ? [0, 2]
        : GameData.SelectedFightMode == FightMode.RankMatching && GetMySubRank() == (int)RankGroup.Legend ? [0, 1, 2] : [0, 1];
}
