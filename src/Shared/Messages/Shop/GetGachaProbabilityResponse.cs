namespace Nexa;

public sealed class GetGachaProbabilityResponse : SuccessResponse
{
    public GachaProbabilityListParam[] GachaProbabilityList { get; set; }
    public GachaCardProbabilityListParam[] GachaCardProbabilityList { get; set; }

    public sealed class GachaProbabilityListParam : RarityChanceRow;
    public sealed class GachaCardProbabilityListParam : CardChanceRow;
}
