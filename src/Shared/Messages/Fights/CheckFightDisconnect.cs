namespace Nexa;

public sealed record CheckFightDisconnectRequest(bool IsInvalidMatch) : HttpRequest<CheckFightDisconnectResponse>;

public sealed class CheckFightDisconnectResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public int PresentCount { get; set; }
    public int Stamina { get; set; }
    public DateTime LastRecoveredTime { get; set; }
    /// <summary>The fight may have been a ranked one, and is lost now.</summary>
    public int Rank { get; set; }
    public long RankPoint { get; set; }
    public int RankStreaks { get; set; }
    public int RankRecentResults { get; set; }
    public int RankFightCount { get; set; }
    public int RankUpFight { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
