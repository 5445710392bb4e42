namespace Nexa;

public sealed record GetLegendRankRequest(long[] SeasonId) : HttpRequest<GetLegendRankResponse>;

public sealed class GetLegendRankResponse : SuccessResponse
{
    public int[] LegendRank { get; set; }
    public long[] LegendScore { get; set; }
}
