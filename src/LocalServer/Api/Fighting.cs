using Sixfold.LocalServer.Fights;

namespace Sixfold.LocalServer.Api;

/// <summary>Fights from their start to their result.</summary>
internal static class Fighting
{
    private const int FlagsOfMissions = 3, Training = 1, Challenge = 2;

    [PlayerFact] private static int TrainingCountNotCleared(Call c) => Extra(c).Count(fight => fight.ChallengeType == Training && !fight.IsClear);
    [PlayerFact] private static int ChallengeCountNotCleared(Call c) => Extra(c).Count(fight => fight.ChallengeType == Challenge && !fight.IsClear);

    /// <summary>Starts a fight. It replaces one that was left open, which is lost if it was ranked or a tournament's.</summary>
    public static StartFightResponse StartFight(
        Call c, int FightType, long Id, long Id2, long DeckId, bool IsQuickFight, long OpponentFriendId, long OpponentClanId, int QuickFightCount)
    {
        var kind = FightKind.Of((FightType)FightType);
        var isQuick = IsQuickFight && kind?.CanBeQuick == true;
        var fight = new OpenFight
        {
            Session = GameServer.NewSecret(),
            Type = (FightType)FightType,
            Id = Id,
            Id2 = Id2,
            Opponent = OpponentFriendId,
            OpponentClan = OpponentClanId,
            Deck = DeckId,
            IsQuick = isQuick,
            Count = isQuick ? QuickFightCount : 1,
        };
        if (fight.Count < 1) throw c.Refuse(ErrorCode.Not_Enough_Stamina);
        var price = (long)(kind?.Start(c, fight) ?? 0) * fight.Count;
        if (price > c.Stamina) throw c.Refuse(ErrorCode.Not_Enough_Stamina);
        fight.Stamina = (int)price;
        LoseOpen(c);
        c.Doc<FightBook>().Open = fight;
        if (fight.Opponent != 0) Meet(c, fight);
        // Some screens read the fight's session from the envelope.
        c.Session = fight.Session;
        return new() { FightSessionId = fight.Session };
    }

    /// <summary>Books a fight's result. The same fight reported again gets the same answer.</summary>
    public static ResultFightResponse ResultFight(
        Call c, string FightSessionId, long[] GetShpIds, long[] ClearMissionIds, long[] Times, int[] AttackPowers, int[] AttackPowersNoBoost,
        int[] DriveCheckTriggers, int[] DamageCheckTriggers, int Damage, bool IsRetire, long Turn)
    {
        var book = c.Doc<FightBook>();
        if (FightSessionId != "" && FightSessionId == book.LastSession) return Repeat(c, book);
        if (FightSessionId == "" || book.Open is not { } fight || fight.Session != FightSessionId) throw c.Refuse(ErrorCode.Invalid_Fight_Session_Id);
        var answer = Finish(c, fight, new(fight.Type, GetShpIds, ClearMissionIds, IsRetire, Turn));
        Facts.Complete(c, answer);
        (book.Open, book.LastSession, book.LastAnswer, book.LastLogin) = (null, fight.Session, Envelope.Write(answer, c.Now), c.Session);
        return answer;
    }

    /// <summary>The last fight's answer. Clients add its trades to what the player has; a later login has already told them all of that.</summary>
    private static ResultFightResponse Repeat(Call c, FightBook book)
    {
        var answer = SuccessResponse.Read<ResultFightResponse>(new(book.LastAnswer));
        if (c.Session != book.LastLogin) answer.ItemTradeList = [];
        return answer;
    }

    /// <summary>Links the two sides of a fight once both players have started it in the same room. The second one finds the first.</summary>
    private static void Meet(Call c, OpenFight fight)
    {
        if (c.FindFighter(fight.Opponent) is { } other && c.Server.Rooms.AreTogether(c.Account, other.Account)
            && other.Doc<FightBook>().Open is { Against: "" } theirs && theirs.Opponent == c.FriendId)
            (fight.Against, theirs.Against) = (theirs.Session, fight.Session);
    }

    /// <summary>
    /// Records on the opponent's side how the fight ended here. A defeat is believed; a victory only if the opponent confirms it or has left without a word.
    /// Programs can be tampered with, and two that lost contact may both believe that they have won.
    /// </summary>
    /// <returns>False: the fight counts for nobody.</returns>
    private static bool Conclude(Call c, OpenFight fight, FightReport report)
    {
        var other = fight.Against == "" ? null : c.FindFighter(fight.Opponent);
        var counts = other != null && (!report.IsWin || IsBelieved(fight.OpponentSays, other));
        var hasWon = report.IsWin && counts;
        // In the room, a claimed victory that doesn't count is a defeat.
        if (report.Outcome != FightWinningId.Draw) c.Server.Rooms.Conclude(c.Account, hasWon, report.IsRetire);
        if (other?.Doc<FightBook>().Open is { } theirs && theirs.Session == fight.Against) (theirs.OpponentSays, theirs.IsLost) = (report.Outcome, hasWon);
        return counts;
    }

    private static bool IsBelieved(FightWinningId opponentSays, Call opponent) =>
        opponentSays == FightWinningId.None ? !opponent.Server.Rooms.HoldsOut(opponent.Account) : opponentSays == FightWinningId.Lose;

    /// <summary>
    /// Settles a fight that ended without a result: an invalid match costs nothing, an abandoned one is lost if it was ranked or a tournament's.
    /// </summary>
    public static CheckFightDisconnectResponse CheckFightDisconnect(Call c, bool IsInvalidMatch)
    {
        if (!IsInvalidMatch) LoseOpen(c);
        c.Doc<FightBook>().Open = null;
        return new();
    }

    private static void LoseOpen(Call c)
    {
        if (c.Doc<FightBook>().Open is { Type: FightType.Rank or FightType.Shop } fight) Finish(c, fight, new(fight.Type, [], [], true, 0));
    }

    public static GetExtraFightListResponse GetExtraFightList(Call c) => new() { UserExtraFightList = [.. Extra(c)] };

    public static RecoverCharacterFightLimitResponse RecoverCharacterFightLimit(Call c, long CharacterFightId)
    {
        if (!c.Doc<Fighters>().Grades.ContainsKey(CharacterFightId) || c.FighterGrade(CharacterFightId) is not { IsStockLimited: true, StockCount: 0 } grade)
            throw c.Refuse(ErrorCode.Not_Zero_Fight_Limit);
        c.Pay(c.Currency(ItemType.GemFree), RecoveryPrices.OfCharacterFight(c.Master, grade.RecoverCount));
        var today = c.Today<TodaysFights>();
        today.Fought[CharacterFightId] = 0;
        today.Refills[CharacterFightId] = grade.RecoverCount + 1;
        return new() { UserCharacterFightList = [c.FighterGrade(CharacterFightId).As<RecoverCharacterFightLimitResponse.UserCharacterFightListParam>()] };
    }

    /// <summary>All trainings and challenges, with whether the player has seen and cleared them.</summary>
    public static IEnumerable<GetExtraFightListResponse.UserExtraFightListParam> Extra(Call c)
    {
        var known = c.Doc<ExtraFights>();
        return c.Master.Get<TrainingTable>().Records.Select(row => (row.Id, Kind: Training, Seen: known.SeenTrainings, Cleared: known.Trainings))
            .Concat(c.Master.Get<ChallengeTable>().Records.Select(row => (row.Id, Kind: Challenge, Seen: known.SeenChallenges, Cleared: known.Challenges)))
            .Select(fight => new GetExtraFightListResponse.UserExtraFightListParam
            {
                ExtraFightId = fight.Id,
                ChallengeType = fight.Kind,
                IsNew = !fight.Seen.Contains(fight.Id),
                IsClear = fight.Cleared.Contains(fight.Id),
            });
    }

    private static ResultFightResponse Finish(Call c, OpenFight fight, FightReport report)
    {
        var (ranking, clan) = (c.Doc<Ranking>(), c.Doc<Decks>().All.Find(deck => deck.Id == fight.Deck)?.Clan ?? 0);
        var answer = new ResultFightResponse
        {
            BeforeStamina = c.Stamina,
            BeforeRank = ranking.Rank,
            BeforeRankPoint = ranking.Points,
            IsMissionCleared = new bool[FlagsOfMissions],
        };
        if (clan != 0) (answer.BeforeClanLv, answer.BeforeClanExp) = (c.Clan(clan).Level, c.Clan(clan).Points);
        var counts = fight.Opponent == 0 || Conclude(c, fight, report);
        // The result screen shows the clan even if the fight doesn't count.
        if (!counts && clan != 0) c.GiveExperience(clan, 0);
        if (!counts || FightKind.Of(fight.Type) is not { } kind) return answer;
        // Clients can tell from the number of turns that a fight has counted.
        answer.Turn = report.Turn;
        c.PayStamina(Math.Min(fight.Stamina, c.Stamina));
        answer.FightSHP = (int)c.GiveSeasonPoints(report.SeasonPoints(c.Master, fight));
        c.Did(Deed.Fight, fight.Count);
        if (report.IsWin) c.Did(Deed.Win, fight.Count);
        if (report.IsWin && clan != 0) c.Did(Deed.WinWithClan, fight.Count, clan);
        if (report.IsWin) c.Did(Deed.WinOfKind, fight.Count, clan, (long)fight.Type);
        kind.Finish(c, fight, report, answer);
        return answer;
    }
}
