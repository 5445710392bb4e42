namespace Nexa;

public sealed class GetLegendRankResponse : SuccessResponse
{
    public int[] LegendRank { get; set; }
    public long[] LegendScore { get; set; }
}
