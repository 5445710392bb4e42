using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Already_Finished_Event)]
public sealed record GetGachaProbabilityRequest(long GachaId) : HttpRequest<GetGachaProbabilityResponse>;

public sealed class GetGachaProbabilityResponse : SuccessResponse
{
    public GachaProbabilityListParam[] GachaProbabilityList { get; set; }
    public GachaCardProbabilityListParam[] GachaCardProbabilityList { get; set; }

    public sealed class GachaProbabilityListParam : RarityChanceRow;
    public sealed class GachaCardProbabilityListParam : CardChanceRow;
}
