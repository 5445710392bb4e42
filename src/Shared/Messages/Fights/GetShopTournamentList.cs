namespace Nexa;

public sealed record GetShopTournamentListRequest : HttpRequest<GetShopTournamentListResponse>;

public sealed class GetShopTournamentListResponse : SuccessResponse
{
    public ShopTournamentListParam[] ShopTournamentList { get; set; }
    public ShopTournamentRewardListParam[] ShopTournamentRewardList { get; set; }
    public ShopTournamentPromotionPackListParam[] ShopTournamentPromotionPackList { get; set; }
    /// <summary>The key is spelt like this.</summary>
    public ShopTornamentFightRecordListParam[] ShopTornamentFightRecordList { get; set; }

    public sealed class ShopTournamentListParam : Row
    {
        public long ShopTournamentId { get => Get<long>(); init => Put(value); }
        public DateTime StartDate { get => Get<DateTime>(); init => Put(value); }
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public bool IsClosed { get => Get<bool>(); init => Put(value); }
        public int MaxWin { get => Get<int>(); init => Put(value); }
        public int MaxLose { get => Get<int>(); init => Put(value); }
        public int WinCount { get => Get<int>(); init => Put(value); }
        public int LoseCount { get => Get<int>(); init => Put(value); }
        public bool IsJoin { get => Get<bool>(); init => Put(value); }
        public string OpeningStoryId { get => Get<string>(); init => Put(value); }
        /// <summary>0 tournament, 1 championship.</summary>
        public int ShopTournamentType { get => Get<int>(); init => Put(value); }
        public long JoinTicketId { get => Get<long>(); init => Put(value); }
        public string Banner { get => Get<string>(); init => Put(value); }
        public int JoinLimitUseGem { get => Get<int>(); init => Put(value); }
        public int JoinGemCount { get => Get<int>(); init => Put(value); }
        public int JoinedByGemCount { get => Get<int>(); init => Put(value); }
        public bool IsEnableJoinFree { get => Get<bool>(); init => Put(value); }
        public long RewardGroupId { get => Get<long>(); init => Put(value); }
        public long PromotionPackGroupId { get => Get<long>(); init => Put(value); }
        public long FirstPlaceTicketId { get => Get<long>(); init => Put(value); }
        public long FirstPlaceTitleId { get => Get<long>(); init => Put(value); }
    }

    public sealed class ShopTournamentRewardListParam : Row
    {
        public long RewardGroupId { get => Get<long>(); init => Put(value); }
        public int WinCount { get => Get<int>(); init => Put(value); }
        public int Type { get => Get<int>(); init => Put(value); }
        public long ItemId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
        public bool IsReceived { get => Get<bool>(); init => Put(value); }
    }

    public sealed class ShopTournamentPromotionPackListParam : Row
    {
        public long PromotionPackGroupId { get => Get<long>(); init => Put(value); }
        public int Type { get => Get<int>(); init => Put(value); }
        public long ItemId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
        public int Weight { get => Get<int>(); init => Put(value); }
    }

    public sealed class ShopTornamentFightRecordListParam : Row
    {
        public long ShopTournamentId { get => Get<long>(); init => Put(value); }
        public int Count { get => Get<int>(); init => Put(value); }
        public bool IsWin { get => Get<bool>(); init => Put(value); }
        public string Name { get => Get<string>(); init => Put(value); }
        public long TitleId { get => Get<long>(); init => Put(value); }
        public long EmblemId { get => Get<long>(); init => Put(value); }
    }
}
