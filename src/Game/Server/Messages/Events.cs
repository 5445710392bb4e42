namespace Nexa;

public sealed class GetSeasonEventInfoRequest(long seasonEventId) : HttpRequest<GetSeasonEventInfoResponse>(("SeasonEventId", seasonEventId));
public sealed class BuyDiceSetSeasonEventRequest(long seasonEventId) : HttpRequest<BuyDiceSetSeasonEventResponse>(("SeasonEventId", seasonEventId));

public sealed class RoleDiceSeasonEventRequest(long seasonEventId, long seasonEventSpecialDiceId) : HttpRequest<RoleDiceSeasonEventResponse>(
    ("SeasonEventId", seasonEventId), ("SeasonEventSpecialDiceId", seasonEventSpecialDiceId));

public sealed class DrawSeasonEventRouletteRequest(long seasonEventId, bool isFixedFever) : HttpRequest<DrawSeasonEventRouletteResponse>(
    ("SeasonEventId", seasonEventId), ("IsFixedFever", isFixedFever));

public sealed class ExchangeSpecialDiceRequest(long seasonEventId, long seasonEventSpecialDiceId, int count) : HttpRequest<ExchangeSpecialDiceResponse>(
    ("SeasonEventId", seasonEventId), ("SeasonEventSpecialDiceId", seasonEventSpecialDiceId), ("Count", count));

public sealed class CompleteSeasonEventStoryRequest(long seasonEventId, long seasonEventStoryId) : HttpRequest<CompleteSeasonEventStoryResponse>(
    ("SeasonEventId", seasonEventId), ("SeasonEventStoryId", seasonEventStoryId));

public sealed class GetClanEventListRequest() : HttpRequest<GetClanEventListResponse>();
public sealed class DrawClanEventGachaRequest(long clanEventId, long count) : HttpRequest<DrawClanEventGachaResponse>(("ClanEventId", clanEventId), ("Count", count));
public sealed class GetClanEventGachaProbabilityRequest(long clanEventId) : HttpRequest<GetClanEventGachaProbabilityResponse>(("ClanEventId", clanEventId));

public sealed class CompleteClanEventStoryRequest(long clanEventId, long clanEventStoryId) : HttpRequest<CompleteClanEventStoryResponse>(
    ("ClanEventId", clanEventId), ("ClanEventStoryId", clanEventStoryId));
