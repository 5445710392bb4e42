namespace Nexa;

public sealed record GetLegendRankingListRequest(long SeasonId) : HttpRequest<GetLegendRankingListResponse>;

public sealed class GetLegendRankingListResponse : SuccessResponse
{
    public LegendRankingListParam[] LegendRankingList { get; set; }
    /// <summary>0: not ranked.</summary>
    public int LegendRank { get; set; }
    public long LegendScore { get; set; }
    public int Rank { get; set; }
    public long RankPoint { get; set; }

    public sealed class LegendRankingListParam : Row
    {
        public int LegendRank { get => Get<int>(); init => Put(value); }
        public long FriendId { get => Get<long>(); init => Put(value); }
        public string Name { get => Get<string>(); init => Put(value); }
        public long LegendScore { get => Get<long>(); init => Put(value); }
        public long Title { get => Get<long>(); init => Put(value); }
        public long Emblem { get => Get<long>(); init => Put(value); }
        public long UserId { get => Get<long>(); init => Put(value); }
    }
}
