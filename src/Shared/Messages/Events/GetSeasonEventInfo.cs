using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Already_Finished_Season_Event)]
public sealed record GetSeasonEventInfoRequest(long SeasonEventId) : HttpRequest<GetSeasonEventInfoResponse>;

public sealed class GetSeasonEventInfoResponse : SuccessResponse
{
    public int NowSquareId { get; set; }
    public int CircuitCount { get; set; }
    public int BossDefeatCount { get; set; }
    public DateTime LastDiceRecoveredTime { get; set; }
    public SpecialDiceInfoListParam[] SpecialDiceInfoList { get; set; }
    public SeasonEventDeckInfoListParam[] SeasonEventDeckInfoList { get; set; }
    public SeasonEventSquareAchieveCountParam[] SeasonEventSquareAchieveCount { get; set; }
    public SeasonEventStoryListParam[] SeasonEventStoryList { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public SeasonEventSpecialCardSquareListParam[] SeasonEventSpecialCardSquareList { get; set; }
    /// <summary>0 none, 1 normal, 2 fever, 3 waiting.</summary>
    public int FeverState { get; set; }
    public int FeverRate { get; set; }
    public bool IsWinFightThisCircuit { get; set; }
    public long ReservedSeasonEventFightId { get; set; }

    public sealed class SpecialDiceInfoListParam : SpecialDiceRow;

    public sealed class SeasonEventDeckInfoListParam : Row
    {
        public long SeasonEventDeckId { get => Get<long>(); init => Put(value); }
        public int Index { get => Get<int>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }

    public sealed class SeasonEventSquareAchieveCountParam : Row
    {
        public long SquareId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }

    public sealed class SeasonEventStoryListParam : SeasonEventStoryRow;
    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class SeasonEventSpecialCardSquareListParam : CardSquareRow;
}
