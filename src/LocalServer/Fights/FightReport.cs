namespace Sixfold.LocalServer.Fights;

/// <summary>What the client tells of a fight's end.</summary>
internal sealed record FightReport(FightType Type, long[] Deeds, long[] Missions, bool IsRetire, long Turn)
{
    private const int EarlyTurn = 4;

    /// <summary>How the fight ended, by the first deed; ranked fights have numbers of their own. What the client has cleared says "won, ranked".</summary>
    public FightWinningId Outcome => (Type == FightType.Rank, Deeds.FirstOrDefault()) switch
    {
        (true, 11) or (false, 14) => FightWinningId.Win,
        (true, 13) or (false, 16) => FightWinningId.Draw,
        _ => FightWinningId.Lose,
    };

    public bool IsWin => Outcome == FightWinningId.Win;

    /// <summary>Season points for what the fight showed; several at once have all shown the same. A player who runs early gets none.</summary>
    public long SeasonPoints(MasterData data, OpenFight fight) =>
        IsRetire && Turn < EarlyTurn ? 0 : data.Get<ShpTable>().Worth(Deeds.Distinct(), fight.Stamina / fight.Count).Sum() * fight.Count;
}
