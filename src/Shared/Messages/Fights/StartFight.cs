using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(
    Not_Open_Character_Fight, Not_Lottery_Character, Already_Finished_Shop_Tournament, Not_Enough_Join_Shop_Tournament,
    Todays_Count_Was_Exhausted, Already_Finished_Season, Not_Enough_Fg)]
[RefusesSilently(Not_Enough_Stamina, Already_Finished_Clan_Event)]
public sealed record StartFightRequest(
    int FightType, long Id, long Id2, long DeckId,
    bool IsQuickFight, long OpponentFriendId, long OpponentClanId, int QuickFightCount) : HttpRequest<StartFightResponse>;

public sealed class StartFightResponse : SuccessResponse
{
    public string? FightSessionId { get; set; }
    public long SeasonId { get; set; }
}
