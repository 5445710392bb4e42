namespace Sixfold.LocalServer.Fights;

/// <summary>A fight on the season's board: a win makes the next lap a fever. Its tokens are multiplied by the current fever's rate.</summary>
internal sealed class SeasonFight : FightKind
{
    public override int Start(Call c, OpenFight fight)
    {
        if (Event(c, fight) is not { } row || c.SeasonEvent(row.SeasonEventId) is not { } held) throw c.Refuse(ErrorCode.Already_Finished_Season);
        if (fight.Id2 == 0 || c.Run(held).Board.Fight != fight.Id2) throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        return 0;
    }

    /// <summary>Books the fight, even after the event's end.</summary>
    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        if (!report.IsWin || Event(c, fight) is not { } row || c.Master.Get<SeasonEventTable>()[row.SeasonEventId] is not { } held) return;
        var run = c.Run(held);
        var who = c.Master.Get<SeasonEventFightTable>()[fight.Id2];
        if (who != null) Beat(c, fight, who.CharacterId);
        answer.DropItemList =
            [.. Prizes(c, who?.PrizeGroupId ?? 0, held.TokenId, run.Board.Rate).Select(prize => prize.As<ResultFightResponse.DropItemListParam>())];
        run.Board = run.Board with { HasWonThisLap = true, Fight = run.Board.Fight == fight.Id2 ? 0 : run.Board.Fight };
    }

    /// <summary>Gives the prizes, with the tokens multiplied by the rate.</summary>
    public static IEnumerable<DropRow> Prizes(Call c, long group, long token, int rate)
    {
        foreach (var prize in c.Master.Get<SeasonEventPrizeTable>().Records.Where(prize => prize.PrizeGroupId == group).ToArray())
        {
            var count = prize.ItemId == token ? prize.Count * rate : prize.Count;
            c.Give(prize.ItemId, count);
            yield return new() { Type = prize.Type, ItemId = prize.ItemId, Count = count, Index = 0 };
        }
    }

    private static SeasonEventMapGroupRecord? Event(Call c, OpenFight fight) => c.Master.Get<SeasonEventMapGroupTable>()[fight.Id];
}

/// <summary>The boss behind the cards. The fight uses the event's own deck, and pays once.</summary>
internal sealed class SeasonBoss : FightKind
{
    public override int Start(Call c, OpenFight fight)
    {
        if (c.SeasonEvent(fight.Id) is not { } held) throw c.Refuse(ErrorCode.Already_Finished_Season);
        if (c.Run(held).Board.Cards.Count < c.Board(held.Id).AllCards) throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        return 0;
    }

    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        if (c.Master.Get<SeasonEventTable>()[fight.Id] is not { } held) return;
        var (run, boss) = (c.Run(held), c.Master.Get<SeasonEventBossTable>().Records.Find(boss => boss.SeasonEventId == held.Id));
        if (report.IsWin && boss != null) Beat(c, fight, boss.CharacterId);
        // The boss counts as one of the board's fights.
        if (report.IsWin) c.Did(Deed.WinOfKind, fight.Count, 0, (long)FightType.SeasonQualifying);
        if (report.IsWin && run.Bosses++ == 0)
        {
            DropRow[] prizes = [.. SeasonFight.Prizes(c, boss?.PrizeGroupId ?? 0, held.TokenId, 1)];
            // The result screen shows both lists.
            answer.DropItemList = [.. prizes.Where(prize => prize.ItemId == held.TokenId).Select(prize => prize.As<ResultFightResponse.DropItemListParam>())];
            var gifts = prizes.Where(prize => prize.ItemId != held.TokenId);
            answer.SeasonEventBossRewardResultList = [.. gifts.Select(prize => new ResultFightResponse.SeasonEventBossRewardResultListParam
            {
                Type = prize.Type,
                ObjectId = prize.ItemId,
                Count = prize.Count,
            })];
        }

        answer.BossDefeatCount = run.Bosses;
    }
}
