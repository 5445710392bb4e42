using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Invalid_Fight_Session_Id)]
public sealed record ResultFightRequest(
    string? FightSessionId, long[] GetShpIds, long[] ClearMissionIds, long[] Times, int[] AttackPowers, int[] AttackPowersNoBoost,
    int[] DriveCheckTriggers, int[] DamageCheckTriggers, int Damage, bool IsRetire, long Turn) : HttpRequest<ResultFightResponse>;

public sealed class ResultFightResponse : SuccessResponse
{
    public int FightSHP { get; set; }
    public int SpBonusSHP { get; set; }
    public DropItemListParam[] DropItemList { get; set; }
    public int PresentCount { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserStoriesListParam[] UserStoriesList { get; set; }
    public UserCharacterFightListParam[] UserCharacterFightList { get; set; }
    public CharacterStoryListParam[] CharacterStoryList { get; set; }
    public CharacterListParam[] CharacterList { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }
    public int Rank { get; set; }
    public long RankPoint { get; set; }
    public int RankStreaks { get; set; }
    public int RankRecentResults { get; set; }
    public int RankFightCount { get; set; }
    /// <summary>Promotion fights: 2 in the answer that opens them, then 1, then 0.</summary>
    public int RankUpFight { get; set; }
    public int RankPointBase { get; set; }
    public int RankPointStreakBonus { get; set; }
    public int RankPointRankBonus { get; set; }
    public long SeasonId { get; set; }
    public bool IsFirstClear { get; set; }
    /// <summary>Cleared by this fight, in the order of its missions.</summary>
    public bool[] IsMissionCleared { get; set; }
    public int Stamina { get; set; }
    public DateTime LastRecoveredTime { get; set; }
    public ClanEventGradeListParam[] ClanEventGradeList { get; set; }
    public DateTime LastDiceRecoveredTime { get; set; }
    public int BossDefeatCount { get; set; }
    public int BeforeStamina { get; set; }
    public int BeforeRank { get; set; }
    public long BeforeRankPoint { get; set; }
    public int BeforeClanLv { get; set; }
    public int BeforeClanExp { get; set; }
    public SeasonEventBossRewardResultListParam[] SeasonEventBossRewardResultList { get; set; }
    public SeasonEventBossRewardNotResultListParam[] SeasonEventBossRewardNotResultList { get; set; }
    public EventDropItemListParam[] EventDropItemList { get; set; }
    public long Turn { get; set; }
    public long[] CampaignId { get; set; }
    public long DropStoryPoint { get; set; }

    public sealed class DropItemListParam : DropRow;
    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserStoriesListParam : StoryRow;
    public sealed class UserCharacterFightListParam : CharacterFightRow;
    public sealed class CharacterStoryListParam : CharacterStoryRow;
    public sealed class CharacterListParam : BondRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
    public sealed class ClanEventGradeListParam : ClanEventGradeRow;
    public sealed class SeasonEventBossRewardResultListParam : ItemTradeRow;
    public sealed class SeasonEventBossRewardNotResultListParam : ItemTradeRow;
    public sealed class EventDropItemListParam : DropRow;
}
