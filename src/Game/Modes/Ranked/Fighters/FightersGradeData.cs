using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A fighter's quest in one difficulty, with the player's progress.</summary>
/// <param name="deckId">The fight's row.</param>
/// <param name="condition">What opens it, in words.</param>
/// <param name="fg">The fighter grade.</param>
/// <param name="isRestriction">The number of fights is limited.</param>
/// <param name="restrictionCount">How many fights are left.</param>
/// <param name="recoverCount">How often the player has bought more.</param>
/// <param name="isAchievement">Which of its three missions are completed.</param>
/// <param name="pool">The figures, shared by the screens that show it.</param>
public sealed class FightersGradeData(
    long deckId, bool isLock, string condition, int fg, bool isRestriction, int restrictionCount, int maxCount, int recoverCount, bool[] isAchievement,
    bool isClanEvent, long clanId, ObjectPool? pool, long[] characterFightDropItemIdList, int difficultyId)
{
    public long ClanId { get; set; } = clanId;
    public long CharacterFightDeckId { get; set; } = deckId;
    public bool IsLock { get; set; } = isLock;
    public string UnlockCondition { get; set; } = condition;
    public int FightersGrade { get; set; } = fg;
    public bool[] IsAchievement { get; set; } = isAchievement;
    public bool IsRestrictionFight { get; set; } = isRestriction;
    public int RestrictionCount { get; set; } = restrictionCount;
    public int MaxCount { get; set; } = maxCount;
    public int RecoverCount { get; set; } = recoverCount;
    public long[] CharacterFightDropItemIdList { get; set; } = characterFightDropItemIdList;
    public int DifficultyId { get; set; } = difficultyId;
    public bool IsClanEvent { get; set; } = isClanEvent;
    public ObjectPool? ObjectPool { get; set; } = pool;

    public string RemainingFightLabel => GameData.GetLocalizedText("HOME_CHARACTERFIGHT_REMAINING_FIGHT_COUNT", RestrictionCount);

    /// <summary>Reads how many fights are left after more have been bought.</summary>
    public void UpdateFightCount()
    {
        if (gv.Instance?.UserCharacterFightList?.GetValueOrDefault(CharacterFightDeckId) is { } row)
            (RestrictionCount, RecoverCount) = (row.StockCount, row.RecoverCount);
    }
}
