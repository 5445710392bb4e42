namespace Nexa;

public sealed record SyncHomeRequest : HttpRequest<SyncHomeResponse>;

public sealed class SyncHomeResponse : SuccessResponse
{
    public UserLoginBonusListParam[] UserLoginBonusList { get; set; }
    public int PresentCount { get; set; }
    public int InformationCount { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public CharacterLotteryListParam[] CharacterLotteryList { get; set; }
    public UserCharacterFightListParam[] UserCharacterFightList { get; set; }
    public CharacterStoryListParam[] CharacterStoryList { get; set; }
    public CharacterListParam[] CharacterList { get; set; }
    /// <summary>A season has begun since the last call.</summary>
    public bool IsChangeSeason { get; set; }
    public int LegendRank { get; set; }
    public long LegendScore { get; set; }
    public int ShpRank { get; set; }
    public long ShpScore { get; set; }
    public long ShpParticipants { get; set; }
    public int PostCount { get; set; }
    public long SeasonId { get; set; }
    public InviteRoomFightListParam[] InviteRoomFightList { get; set; }
    public int RecoverStaminaCount { get; set; }
    public int EmblemCount { get; set; }
    public bool IsActiveDailyPass { get; set; }
    public DateTime DailyPassLimitDate { get; set; }
    public int AchievedCountFightersQuest { get; set; }
    public int AchievedCountOtherQuest { get; set; }
    public int FriendRequestCount { get; set; }
    public int TrainingCountNotCleared { get; set; }
    public int ChallengeCountNotCleared { get; set; }
    public EventDropItemMasterListParam[] EventDropItemMasterList { get; set; }

    public sealed class UserLoginBonusListParam : LoginBonusRow;
    public sealed class ItemTradeListParam : ItemTradeRow;

    public sealed class CharacterLotteryListParam : KeptRow
    {
        public long CharacterId { get => Get<long>(); init => Put(value); }
        public bool IsFightable { get => Get<bool>(); init => Put(value); }
    }

    public sealed class UserCharacterFightListParam : CharacterFightRow;
    public sealed class CharacterStoryListParam : CharacterStoryRow;
    public sealed class CharacterListParam : BondRow;

    public sealed class InviteRoomFightListParam : KeptRow
    {
        public long FriendId { get => Get<long>(); init => Put(value); }
        public string Name { get => Get<string>(); init => Put(value); }
        public long Emblem { get => Get<long>(); init => Put(value); }
        public long Title { get => Get<long>(); init => Put(value); }
        public int CardsCount { get => Get<int>(); init => Put(value); }
        public DateTime LastLoginDate { get => Get<DateTime>(); init => Put(value); }
        public string RoomId { get => Get<string>(); init => Put(value); }
        public DateTime ReceiveDate { get => Get<DateTime>(); init => Put(value); }
    }

    public sealed class EventDropItemMasterListParam : Row
    {
        public int Fg { get => Get<int>(); init => Put(value); }
        public DateTime StartDate { get => Get<DateTime>(); init => Put(value); }
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public int Type { get => Get<int>(); init => Put(value); }
        public long ItemId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }
}
