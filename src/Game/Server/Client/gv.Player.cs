using Nexa;

namespace Server.Common;

/// <summary>Changes of the player's own record.</summary>
public sealed partial class gv
{
    /// <summary>The profile's settings that the server reports.</summary>
    public enum ConfigKind
    {
        None = 0,
        Title = 1,
        Emblem = 2,
        Name = 3,
        Comment = 4,
    }

    private UserData Mine => My ??= new();

    public void updateStamina(int stamina, DateTime lastRecoveredTime) => (Mine.Stamina, Mine.LastRecoveredTime) = (stamina, lastRecoveredTime);
    public void updateRecoverStaminaCount(int count) => Mine.RecoverStaminaCount = count;
    public void updatePresentCount(int count) => Mine.PresentCount = count;
    public void updateAchievedCountQuest(int count) => Mine.AchievedCountQuest = count;
    public void updateAchievedCountMission(int count) => Mine.AchievedCountMission = count;
    public void updateUnreadInformationCount(int count) => Mine.UnreadInformationCount = count;
    public void updateEmblemCount(int count) => Mine.EmblemCount = count;
    public void updateBirthYYYYMM(int birth) => Mine.BirthYYYYMM = birth;
    public void updatePostCount(int count) => Mine.PostCount = count;
    public void updateTutorialStep(long step) => Mine.TutorialStep = step;
    public void updateMyRoomGoodCount(int count) => Mine.GoodCount = count;
    public void updateDailyPass(bool isActive, DateTime limitDate) => (Mine.IsActiveDailyPass, Mine.DailyPassLimitDate) = (isActive, limitDate);
    public void updateNowShopTournamentId(long id) => Mine.NowShopTournamentId = id;
    public void updateHomeSkinId(long id) => Mine.HomeSkinId = id;

    public void updateFg(int fg, int stamina, int maxStamina, DateTime lastRecoveredTime)
    {
        (Mine.Fg, Mine.MaxStamina) = (fg, maxStamina);
        updateStamina(stamina, lastRecoveredTime);
    }

    public void updateRank(int rank, long rankPoint, int rankStreaks, int rankRecentResults, int rankFightCount, int rankUpFight) =>
        (Mine.Rank, Mine.RankPoint, Mine.RankStreaks, Mine.RankRecentResults, Mine.RankFightCount, Mine.RankUpFight) =
        (rank, rankPoint, rankStreaks, rankRecentResults, rankFightCount, rankUpFight);

    /// <summary>For a new season: points within the top rank belong to a single season.</summary>
    public void resetRank()
    {
        if (Mine.Rank >= Rank_Legend_Id) Mine.RankPoint = 0;
    }

    public void updateConfig(ChangeConfigResponse response)
    {
        if (My == null) return;
        foreach (var (kind, value) in response.ConfigKind.Zip(response.ConfigValue))
        {
            if (kind == (int)ConfigKind.Title) My.Title = value;
            if (kind == (int)ConfigKind.Emblem) My.Emblem = value;
        }
    }

    public void updateConfigString(ChangeStringResponse response)
    {
        if (My == null) return;
        if (response.ConfigKind == (int)ConfigKind.Name) My.Name = response.ConfigString ?? "";
        if (response.ConfigKind == (int)ConfigKind.Comment) My.Comment = response.ConfigString ?? "";
    }
}
