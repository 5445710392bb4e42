namespace Sixfold.LocalServer.Api;

/// <summary>Tournaments: entered free, for gems or with a ticket won before; left with all prizes up to the number of wins.</summary>
internal static class ShopTournaments
{
    private const int Free = 0, Gems = 1;

    /// <summary>The text that names a tournament.</summary>
    public static string NameOf(ShopTournamentRecord held) =>
        held.ShopTournamentType == 0 ? "FIGHTRECEPTION_SHOP_TOURNAMENT_TYPE_SHOP_TOURNAMENT" : "FIGHTRECEPTION_SHOP_TOURNAMENT_TYPE_CHANPION_SHIP";

    [PlayerFact] private static long ShopTournamentId(Call c) => c.Doc<Tournaments>().Current;

    public static GetShopTournamentListResponse GetShopTournamentList(Call c)
    {
        if (Periods.ShopTournament(c.Master, c.Now) is not { } held) return new();
        var run = c.Run(held);
        var bouts = run.IsIn ? run.Bouts : [];
        return new()
        {
            ShopTournamentList =
            [
                new()
                {
                    ShopTournamentId = held.Id,
                    StartDate = Periods.Date(held.StartDate) ?? default,
                    EndDate = Periods.Date(held.EndDate) ?? default,
                    MaxWin = held.MaxWin,
                    MaxLose = held.MaxLose,
                    WinCount = run.IsIn ? run.Wins : 0,
                    LoseCount = run.IsIn ? run.Losses : 0,
                    IsJoin = run.IsIn,
                    OpeningStoryId = held.OpeningStoryId,
                    ShopTournamentType = held.ShopTournamentType,
                    JoinTicketId = held.TicketId,
                    Banner = held.Banner,
                    JoinLimitUseGem = held.JoinLimitUseGem,
                    JoinGemCount = held.JoinGemCount,
                    JoinedByGemCount = run.EnteredForGems,
                    IsEnableJoinFree = IsFree(held, run),
                    RewardGroupId = held.RewardGroupId,
                    PromotionPackGroupId = held.PromotionPackGroupId,
                    FirstPlaceTicketId = held.FirstPlaceTicketId,
                    FirstPlaceTitleId = held.FirstPlaceTitleId,
                },
            ],
            ShopTournamentRewardList = [.. Steps(c, held).Select(step => new GetShopTournamentListResponse.ShopTournamentRewardListParam
            {
                RewardGroupId = step.RewardGroupId,
                WinCount = step.WinCount,
                Type = step.ItemType,
                ItemId = step.ItemId,
                Count = step.ItemCount,
                IsReceived = run.IsIn && run.Wins >= step.WinCount,
            })],
            ShopTournamentPromotionPackList = [.. Cards(c, held).Select(card => new GetShopTournamentListResponse.ShopTournamentPromotionPackListParam
            {
                PromotionPackGroupId = card.PromotionPackGroupId,
                Type = card.Type,
                ItemId = card.UnitId,
                Count = card.Count,
                Weight = card.Weight,
            })],
            ShopTornamentFightRecordList = [.. bouts.Select((bout, i) => new GetShopTournamentListResponse.ShopTornamentFightRecordListParam
            {
                ShopTournamentId = held.Id,
                Count = i + 1,
                IsWin = bout.IsWin,
                Name = bout.Name,
                TitleId = bout.Title,
                EmblemId = bout.Emblem,
            })],
        };
    }

    /// <summary>Enters a tournament; a player who is in already stays in. No trade in the answer means that it is over or the player can't pay.</summary>
    public static JoinShopTournamentResponse JoinShopTournament(Call c, long ShopTournamentId, int ShopTournamentJoinType)
    {
        if (Periods.ShopTournament(c.Master, c.Now) is not { } held || held.Id != ShopTournamentId) return new();
        var run = c.Run(held);
        if (!run.IsIn)
        {
            if (!TryPay(c, held, run, ShopTournamentJoinType)) return new();
            // An earlier tournament's prizes may still be unclaimed.
            if (c.Doc<Tournaments>().Current is var old and not 0) Leave(c, old);
            (run.IsIn, run.Bouts, c.Doc<Tournaments>().Current) = (true, [], held.Id);
        }

        c.BookSomething();
        return new();
    }

    /// <summary>Leaves a tournament, even after its end. Repeating it does no harm: the prizes come once.</summary>
    public static RetireShopTournamentResponse RetireShopTournament(Call c, long ShopTournamentId)
    {
        var answer = Leave(c, ShopTournamentId);
        // Without a trade the client believes that the player is still in. After a call for another tournament that is true.
        if (c.Doc<Tournaments>().Current == 0) c.BookSomething();
        return answer;
    }

    private static RetireShopTournamentResponse Leave(Call c, long id)
    {
        if (c.Doc<Tournaments>().Current == id) c.Doc<Tournaments>().Current = 0;
        if (c.Master.Get<ShopTournamentTable>()[id] is not { } held || c.Run(held) is not { IsIn: true } run) return new();
        var isVictory = run.Wins >= held.MaxWin;
        // The great tournaments all have the same title as first prize, and nobody gets it twice.
        var isFirst = isVictory && !run.HasWon && !c.EverOwned(held.FirstPlaceTitleId);
        (run.IsIn, run.HasWon) = (false, run.HasWon || isVictory);
        var steps = Steps(c, held).Where(step => step.WinCount <= run.Wins).ToArray();
        (long Id, long Count)[] drawn = [.. steps.SelectMany(step => Draw(c, held, step.PromotionPackCount))];
        (long Id, long Count)[] prizes =
        [
            .. steps.Where(step => step.PromotionPackCount == 0).Select(step => (step.ItemId, step.ItemCount)),
            .. drawn,
            .. new[] { held.FirstPlaceTicketId, held.FirstPlaceTitleId }.Where(first => isFirst && first != 0).Select(first => (first, 1L)),
        ];
        var given = prizes.SelectMany(prize => Give(c, prize)).ToArray();
        return new()
        {
            IsVictory = isVictory,
            IsFirstVictory = isFirst,
            ShopTournamentRewards = [.. given.Select(prize => Row<RetireShopTournamentResponse.ShopTournamentRewardsParam>(c, prize))],
            ShopTournamentPromotionPacks = [.. drawn.Select(card => Row<RetireShopTournamentResponse.ShopTournamentPromotionPacksParam>(c, card))],
        };
    }

    /// <summary>Gives a prize and returns what the player gets: beyond the fourth copy a card brings its materials instead.</summary>
    private static IEnumerable<(long Id, long Count)> Give(Call c, (long Id, long Count) prize)
    {
        var kept = c.Give(prize.Id, prize.Count);
        if (c.Master.Get<UnitTable>()[prize.Id] == null) return [prize];
        return c.MaterialsOf(prize.Id).Select(piece => (piece.Id, Count: piece.Count * (prize.Count - kept)))
            .Prepend((prize.Id, Count: kept)).Where(thing => thing.Count > 0);
    }

    private static T Row<T>(Call c, (long Id, long Count) thing) where T : RewardRow, new() =>
        new RewardRow { Type = (int)ItemKinds.Of(c.Master, thing.Id), ItemId = thing.Id, Count = thing.Count }.As<T>();

    /// <summary>Whether entry is free. To the great tournaments it never is.</summary>
    private static bool IsFree(ShopTournamentRecord held, TournamentRun run) => held.ShopTournamentType == 0 && !run.HasEnteredFree;

    private static bool TryPay(Call c, ShopTournamentRecord held, TournamentRun run, int way)
    {
        if (held.ShopTournamentType != 0)
        {
            if (c.Owned(held.TicketId) == 0) return false;
            c.Pay(held.TicketId, 1);
            return true;
        }

        if (way == Free && IsFree(held, run)) return run.HasEnteredFree = true;
        var gem = c.Currency(ItemType.GemFree);
        if (way != Gems || run.EnteredForGems >= held.JoinLimitUseGem || c.Owned(gem) + c.Owned(c.Currency(ItemType.GemPaid)) < held.JoinGemCount) return false;
        c.Pay(gem, held.JoinGemCount);
        run.EnteredForGems++;
        return true;
    }

    private static IEnumerable<ShopTournamentRewardGroupRecord> Steps(Call c, ShopTournamentRecord held) =>
        c.Master.Get<ShopTournamentRewardGroupTable>().Records.Where(step => step.RewardGroupId == held.RewardGroupId);
    private static IEnumerable<PromotionPackRecord> Cards(Call c, ShopTournamentRecord held) =>
        c.Master.Get<PromotionPackTable>().Records.Where(card => card.PromotionPackGroupId == held.PromotionPackGroupId);

    private static IEnumerable<(long Id, long Count)> Draw(Call c, ShopTournamentRecord held, long packs)
    {
        var cards = Cards(c, held).ToArray();
        for (; packs > 0 && cards.Length > 0; packs--)
        {
            var card = c.Chance.Draw(cards, card => card.Weight);
            yield return (card.UnitId, card.Count);
        }
    }

    /// <summary>Puts the player into the running tournament, with this many wins and losses so far.</summary>
    [AccountWord]
    private static void Tournament(Call c, long wins, long losses)
    {
        if (Periods.ShopTournament(c.Master, c.Now) is not { } held) return;
        var run = c.Run(held);
        (run.IsIn, run.HasEnteredFree, c.Doc<Tournaments>().Current) = (true, true, held.Id);
        for (var i = 0; i < wins + losses; i++)
        {
            var other = c.Server.Neighbours.All[i * 7 % c.Server.Neighbours.All.Count];
            run.Bouts.Add(new(i % 3 != 1 || run.Losses >= losses, other.Name, other.Title, other.Emblem));
        }
    }
}
