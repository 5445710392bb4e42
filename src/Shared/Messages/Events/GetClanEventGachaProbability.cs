using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Already_Finished_Clan_Event_Gacha)]
public sealed record GetClanEventGachaProbabilityRequest(long ClanEventId) : HttpRequest<GetClanEventGachaProbabilityResponse>;

public sealed class GetClanEventGachaProbabilityResponse : SuccessResponse
{
    public GachaProbabilityListParam[] GachaProbabilityList { get; set; }
    public GachaCardProbabilityListParam[] GachaCardProbabilityList { get; set; }

    public sealed class GachaProbabilityListParam : RarityChanceRow;
    public sealed class GachaCardProbabilityListParam : CardChanceRow;
}
