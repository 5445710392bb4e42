using Nexa;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests of events and tournaments.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestGetClanEventListApi(StateStack s) => Push(s, ApiRules.GetClanEventList, WebAPI.getClanEventList);
    public static void PushStateRequestCompleteClanEventStoryApi(StateStack s, long clanEventId, long clanEventStoryId) =>
        Push(s, ApiRules.CompleteClanEventStory, () => WebAPI.completeClanEventStory(clanEventId, clanEventStoryId));
    public static void PushStateRequestDrawClanEventGachaApi(StateStack s, long clanEventId, long count) => Push(s, ApiRules.DrawClanEventGacha, () => WebAPI.drawClanEventGacha(clanEventId, count));
    public static void PushStateRequestGetClanEventGachaProbabilityApi(StateStack s, long clanEventId) => Push(s, ApiRules.GetClanEventGachaProbability, () => WebAPI.getClanEventGachaProbability(clanEventId));

    public static void PushStateRequestGetShopTournamentListApi(StateStack s) => Push(s, ApiRules.GetShopTournamentList, WebAPI.getShopTournamentList);
    /// <param name="s">The screen's stack.</param>
    /// <param name="shopTournamentId">Which one.</param>
    /// <param name="shopTournamentType">How the entry is paid: 0 free, 1 gems, 2 ticket.</param>
    public static void PushStateRequestJoinShopTournamentApi(StateStack s, long shopTournamentId, int shopTournamentType) =>
        Push(s, ApiRules.JoinShopTournament, () => WebAPI.joinShopTournament(shopTournamentId, shopTournamentType));
    public static void PushStateRequestRetireShopTournamentApi(StateStack s, long shopTournamentId) => Push(s, ApiRules.RetireShopTournament, () => WebAPI.retireShopTournament(shopTournamentId));

    public static void PushStateRequestGetSeasonEventInfoApi(StateStack s, long seasonEventId) => Push(s, ApiRules.GetSeasonEventInfo, () => WebAPI.getSeasonEventInfo(seasonEventId));
    /// <param name="s">The screen's stack.</param>
    /// <param name="seasonEventId">Which event.</param>
    /// <param name="seasonEventSpecialDiceId">0 rolls the normal die.</param>
    public static void PushStateRequestRoleDiceSeasonEventApi(StateStack s, long seasonEventId, long seasonEventSpecialDiceId) =>
        Push(s, ApiRules.RoleDiceSeasonEvent, () => WebAPI.roleDiceSeasonEvent(seasonEventId, seasonEventSpecialDiceId));
    public static void PushStateRequestExchangeSpecialDiceApi(StateStack s, long seasonEventId, long seasonEventSpecialDiceId, int count) =>
        Push(s, ApiRules.ExchangeSpecialDice, () => WebAPI.exchangeSpecialDice(seasonEventId, seasonEventSpecialDiceId, count));
    public static void PushStateRequestCompleteSeasonEventStoryApi(StateStack s, long seasonEventId, long seasonEventStoryId) =>
        Push(s, ApiRules.CompleteSeasonEventStory, () => WebAPI.completeSeasonEventStory(seasonEventId, seasonEventStoryId));
    public static void PushStateRequestDrawSeasonEventRouletteApi(StateStack s, long seasonEventId, bool isFixedFever) =>
        Push(s, ApiRules.DrawSeasonEventRoulette, () => WebAPI.drawSeasonEventRoulette(seasonEventId, isFixedFever));
    public static void PushStateRequestBuyDiceSetSeasonEventApi(StateStack s, long seasonEventId) => Push(s, ApiRules.BuyDiceSetSeasonEvent, () => WebAPI.buyDiceSetSeasonEvent(seasonEventId));
    public static void PushStateRequestCompleteCharacterStoryApi(StateStack s, long characterStoryId) => Push(s, ApiRules.CompleteCharacterStory, () => WebAPI.completeCharacterStory(characterStoryId));

    // The elemental event uses the season event's calls; its answers have keys of their own.
    public static void PushStateRequestGetElementalEventInfoApi(StateStack s, long elementalEventId) => Push(s, ApiRules.GetElementalEventInfo, () => WebAPI.getSeasonEventInfo(elementalEventId));
    public static void PushStateRequestCompleteElementalEventStoryApi(StateStack s, long elementalEventId, long elementalEventStoryId) =>
        Push(s, ApiRules.CompleteElementalEventStory, () => WebAPI.completeSeasonEventStory(elementalEventId, elementalEventStoryId));
}
