namespace Nexa;

public sealed record GetOldSeasonListRequest : HttpRequest<GetOldSeasonListResponse>;

public sealed class GetOldSeasonListResponse : SuccessResponse
{
    public UserSeasonListParam[] UserSeasonList { get; set; }

    public sealed class UserSeasonListParam : Row
    {
        public long SeasonId { get => Get<long>(); init => Put(value); }
        public int Rank { get => Get<int>(); init => Put(value); }
        public int LegendRank { get => Get<int>(); init => Put(value); }
        public long LegendScore { get => Get<long>(); init => Put(value); }
        public long RankPoint { get => Get<long>(); init => Put(value); }
    }
}
