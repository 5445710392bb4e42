namespace Sixfold.LocalServer.Fights;

/// <summary>A fight of the tournament that the player is in.</summary>
internal sealed class TournamentFight : FightKind
{
    public override int Start(Call c, OpenFight fight)
    {
        var current = c.Doc<Tournaments>().Current;
        if (Periods.ShopTournament(c.Master, c.Now) is not { } held || current != 0 && current != held.Id)
            throw c.Refuse(ErrorCode.Already_Finished_Shop_Tournament);
        if (c.Run(held) is not { IsIn: true } run || run.IsOver(held)) throw c.Refuse(ErrorCode.Not_Enough_Join_Shop_Tournament);
        return 0;
    }

    /// <summary>The fight counts even if the tournament has ended in the meantime.</summary>
    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        GiveExperience(c, fight, report);
        if (report.Outcome is not (FightWinningId.Win or FightWinningId.Lose)) return;
        if (c.Master.Get<ShopTournamentTable>()[c.Doc<Tournaments>().Current] is { } held && c.Run(held) is { IsIn: true } run && !run.IsOver(held))
            run.Bouts.Add(Against(c, fight, report.IsWin));
    }

    /// <summary>The fight as the tournament remembers it. A computer opponent is identified by its deck and by the row of its name.</summary>
    private static Bout Against(Call c, OpenFight fight, bool isWin)
    {
        if (fight.Opponent != 0 && c.Person(fight.Opponent) is { } other) return new(isWin, other.Name, other.Title, other.Emblem);
        var deck = c.Master.Get<DeckRankFightCpuTable>()[fight.Id];
        var name = c.Master.Get<CpuRankNameGroupTable>()[fight.Id2]?.CpuName ?? deck?.UserName ?? "";
        return new(isWin, c.Master.Get<TextTable>()[name]?.ja ?? name, deck?.Title ?? 0, deck?.Emblem ?? 0);
    }
}
