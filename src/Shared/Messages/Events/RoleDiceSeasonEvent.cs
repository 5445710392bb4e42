using static Nexa.ErrorCode;

namespace Nexa;

/// <summary>Without a special die it rolls the normal one.</summary>
[Refuses(Not_Enough_Normal_Dice, Not_Enough_Special_Dice, Not_Join_Season_Event, Waiting_Season_Event_Fever_State)]
[RefusesSilently(Already_Finished_Season_Event)]
public sealed record RoleDiceSeasonEventRequest(long SeasonEventId, long SeasonEventSpecialDiceId) : HttpRequest<RoleDiceSeasonEventResponse>;

public sealed class RoleDiceSeasonEventResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    /// <summary>The number rolled.</summary>
    public int DiceCount { get; set; }
    public int AchieveSquareId { get; set; }
    public SpecialDiceInfoListParam[] SpecialDiceInfoList { get; set; }
    public DateTime LastDiceRecoveredTime { get; set; }
    public GetNormalCardListParam[] GetNormalCardList { get; set; }
    public GetSpecialCardListParam[] GetSpecialCardList { get; set; }
    /// <summary>Dice that the roll gives.</summary>
    public int GetDiceCount { get; set; }
    public int GetTokenCount { get; set; }
    public SeasonEventSpecialCardSquareListParam[] SeasonEventSpecialCardSquareList { get; set; }
    public int FeverState { get; set; }
    public int FeverRate { get; set; }
    public int CircuitCount { get; set; }
    public long ReservedSeasonEventFightId { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class SpecialDiceInfoListParam : SpecialDiceRow;
    public sealed class GetNormalCardListParam : EventCardRow;
    public sealed class GetSpecialCardListParam : EventCardRow;
    public sealed class SeasonEventSpecialCardSquareListParam : CardSquareRow;
}
