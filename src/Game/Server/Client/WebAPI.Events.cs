using Nexa;

namespace Server.Request;

/// <summary>Season and clan events.</summary>
public static partial class WebAPI
{
    public static ApiCall<GetSeasonEventInfoResponse> getSeasonEventInfo(long seasonEventId) => Post(new GetSeasonEventInfoRequest(seasonEventId), parseGvGetSeasonEventInfoResponse);

    public static ApiCall<BuyDiceSetSeasonEventResponse> buyDiceSetSeasonEvent(long seasonEventId) =>
        Post(new BuyDiceSetSeasonEventRequest(seasonEventId), parseGvBuyDiceSetSeasonEventResponse);

    public static ApiCall<RoleDiceSeasonEventResponse> roleDiceSeasonEvent(long seasonEventId, long seasonEventSpecialDiceId) =>
        Post(new RoleDiceSeasonEventRequest(seasonEventId, seasonEventSpecialDiceId), parseGvCompleteRoleDiceSeasonEventResponse);

    public static ApiCall<DrawSeasonEventRouletteResponse> drawSeasonEventRoulette(long seasonEventId, bool isFixedFever) =>
        Post(new DrawSeasonEventRouletteRequest(seasonEventId, isFixedFever), parseGvDrawSeasonEventRouletteResponse);

    public static ApiCall<ExchangeSpecialDiceResponse> exchangeSpecialDice(long seasonEventId, long seasonEventSpecialDiceId, int count) =>
        Post(new ExchangeSpecialDiceRequest(seasonEventId, seasonEventSpecialDiceId, count), parseGvExchangeSpecialDiceResponse);

    public static ApiCall<CompleteSeasonEventStoryResponse> completeSeasonEventStory(long seasonEventId, long seasonEventStoryId) =>
        Post(new CompleteSeasonEventStoryRequest(seasonEventId, seasonEventStoryId), parseGvCompleteSeasonEventStoryResponse);

    public static ApiCall<GetClanEventListResponse> getClanEventList() => Post(new GetClanEventListRequest());

    public static ApiCall<DrawClanEventGachaResponse> drawClanEventGacha(long clanEventId, long count) =>
        Post(new DrawClanEventGachaRequest(clanEventId, count), parseGvDrawClanEventGachaResponse);

    public static ApiCall<GetClanEventGachaProbabilityResponse> getClanEventGachaProbability(long clanEventId) => Post(new GetClanEventGachaProbabilityRequest(clanEventId));

    public static ApiCall<CompleteClanEventStoryResponse> completeClanEventStory(long clanEventId, long clanEventStoryId) =>
        Post(new CompleteClanEventStoryRequest(clanEventId, clanEventStoryId), parseGvCompleteClanEventStoryResponse);

    public static GetSeasonEventInfoResponse parseGvGetSeasonEventInfoResponse(GetSeasonEventInfoResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));
    public static BuyDiceSetSeasonEventResponse parseGvBuyDiceSetSeasonEventResponse(BuyDiceSetSeasonEventResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));

    public static RoleDiceSeasonEventResponse parseGvCompleteRoleDiceSeasonEventResponse(RoleDiceSeasonEventResponse response) => Keep(response, player =>
        player.Trade(response.ItemTradeList));

    public static DrawSeasonEventRouletteResponse parseGvDrawSeasonEventRouletteResponse(DrawSeasonEventRouletteResponse response) => Keep(response, player =>
        player.Trade(response.ItemTradeList));
    public static ExchangeSpecialDiceResponse parseGvExchangeSpecialDiceResponse(ExchangeSpecialDiceResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));

    public static CompleteSeasonEventStoryResponse parseGvCompleteSeasonEventStoryResponse(CompleteSeasonEventStoryResponse response) => Keep(response, player =>
        player.Trade(response.ItemTradeList));
    public static DrawClanEventGachaResponse parseGvDrawClanEventGachaResponse(DrawClanEventGachaResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));

    public static CompleteClanEventStoryResponse parseGvCompleteClanEventStoryResponse(CompleteClanEventStoryResponse response) => Keep(response, player =>
        player.Trade(response.ItemTradeList));
}
