namespace Sixfold.LocalServer.Fights;

/// <summary>The client's report of a fight's end.</summary>
internal sealed record FightReport(FightType Type, long[] Deeds, long[] Missions, bool IsRetire, long Turn)
{
    private const int EarlyTurn = 4;

    /// <summary>How the fight ended. The first deed that the client reports says so; ranked fights have deeds of their own for it.</summary>
    public FightWinningId Outcome => (Type == FightType.Rank, Deeds.FirstOrDefault()) switch
    {
        (true, 11) or (false, 14) => FightWinningId.Win,
        (true, 13) or (false, 16) => FightWinningId.Draw,
        _ => FightWinningId.Lose,
    };

    public bool IsWin => Outcome == FightWinningId.Win;

    /// <summary>Such fights bring neither season points nor bonds.</summary>
    public bool HasGivenUpEarly => IsRetire && Turn < EarlyTurn;

    /// <summary>Season points for the reported deeds, times the number of quick fights.</summary>
    public long SeasonPoints(MasterData data, OpenFight fight) =>
        HasGivenUpEarly ? 0 : data.Get<ShpTable>().Worth(Deeds.Distinct(), fight.Stamina / fight.Count).Sum() * fight.Count;
}
