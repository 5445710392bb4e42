namespace Nexa;

public sealed class StartFightRequest(
    int fightType, long paramId, long paramId2, long deckId, bool isQuickFight, long opponentFriendId, long opponentClanId, int quickFightCount) : HttpRequest<StartFightResponse>(
    ("FightType", fightType), ("Id", paramId), ("Id2", paramId2), ("DeckId", deckId), ("IsQuickFight", isQuickFight),
    ("OpponentFriendId", opponentFriendId), ("OpponentClanId", opponentClanId), ("QuickFightCount", quickFightCount));

public sealed class ResultFightRequest(
    string? fightSessionId, long[] getShpIds, long[] clearMissionIds, long[] times, int[] attackPowers, int[] attackPowersNoBoost,
    int[] driveCheckTriggers, int[] damageCheckTriggers, int damage, bool isRetire, long turn) : HttpRequest<ResultFightResponse>(
    ("FightSessionId", fightSessionId), ("GetShpIds", getShpIds), ("ClearMissionIds", clearMissionIds), ("Times", times),
    ("AttackPowers", attackPowers), ("AttackPowersNoBoost", attackPowersNoBoost), ("DriveCheckTriggers", driveCheckTriggers),
    ("DamageCheckTriggers", damageCheckTriggers), ("Damage", damage), ("IsRetire", isRetire), ("Turn", turn));

public sealed class CheckFightDisconnectRequest(bool isInvalidMatch) : HttpRequest<CheckFightDisconnectResponse>(("IsInvalidMatch", isInvalidMatch));
public sealed class GetExtraFightListRequest() : HttpRequest<GetExtraFightListResponse>();
public sealed class RecoverCharacterFightLimitRequest(long characterFightId) : HttpRequest<RecoverCharacterFightLimitResponse>(("CharacterFightId", characterFightId));
public sealed class SendInviteRoomFightRequest(long friendId, string? roomId) : HttpRequest<SendInviteRoomFightResponse>(("FriendId", friendId), ("RoomId", roomId));
public sealed class DeleteInviteRoomFightRequest(long friendId) : HttpRequest<DeleteInviteRoomFightResponse>(("FriendId", friendId));
public sealed class GetFightableFriendListRequest(string? roomId) : HttpRequest<GetFightableFriendListResponse>(("RoomId", roomId));
public sealed class GetLegendRankingListRequest(long seasonId) : HttpRequest<GetLegendRankingListResponse>(("SeasonId", seasonId));
public sealed class GetLegendRankRequest(long[] seasonIds) : HttpRequest<GetLegendRankResponse>(("SeasonId", seasonIds));
public sealed class GetOldSeasonListRequest() : HttpRequest<GetOldSeasonListResponse>();
public sealed class GetShopTournamentListRequest() : HttpRequest<GetShopTournamentListResponse>();

public sealed class JoinShopTournamentRequest(long shopTournamentId, int shopTournamentJoinType) : HttpRequest<JoinShopTournamentResponse>(
    ("ShopTournamentId", shopTournamentId), ("ShopTournamentJoinType", shopTournamentJoinType));

public sealed class RetireShopTournamentRequest(long shopTournamentId) : HttpRequest<RetireShopTournamentResponse>(("ShopTournamentId", shopTournamentId));
