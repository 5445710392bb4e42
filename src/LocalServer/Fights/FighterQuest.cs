namespace Sixfold.LocalServer.Fights;

/// <summary>A fight against a fighter: for materials, and for bonds that open harder grades. Grades with all missions done can be fought quickly.</summary>
internal sealed class FighterQuest : FightKind
{
    /// <summary>Opens a grade with all its missions done.</summary>
    [AccountWord]
    private static void Fighter(Call c, long grade) => c.Doc<Fighters>().Grades[grade] = new() { Clears = 1, Missions = [true, true, true] };

    [AccountWord]
    private static void Bonds(Call c, long character, long level, long points) =>
        c.Doc<Fighters>().Bonds[character] = new() { Level = (int)level, Points = (int)points };

    /// <summary>Counts wins against a fighter, for quests.</summary>
    [AccountWord]
    private static void Beat(Call c, long character, long times) => c.Did(Deed.BeatCharacter, (int)times, character);

    public override bool CanBeQuick => true;

    public override int Start(Call c, OpenFight fight)
    {
        var row = c.Master.Get<CharacterFightDeckTable>()[fight.Id] ?? throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        if (!c.Fighters.Contains(row.CharacterId)) throw c.Refuse(ErrorCode.Not_Lottery_Character);
        if (!c.Doc<Fighters>().Grades.TryGetValue(fight.Id, out var grade)) throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        if (fight.IsQuick && c.Player.Grade < QuickFights.FirstGrade) throw c.Refuse(ErrorCode.Not_Enough_Fg);
        if (fight.IsQuick && !grade.Missions.All(cleared => cleared)) throw c.Refuse(ErrorCode.Not_Open_Character_Fight);
        var record = c.FighterGrade(fight.Id);
        if (record.IsStockLimited && record.StockCount < fight.Count) throw c.Refuse(ErrorCode.Todays_Count_Was_Exhausted);
        return row.StaminaConsumption;
    }

    public override void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer)
    {
        var row = c.Master.Get<CharacterFightDeckTable>()[fight.Id]!;
        var grade = c.Doc<Fighters>().Grades[fight.Id];
        var fought = c.Today<TodaysFights>().Fought;
        fought[fight.Id] = fought.GetValueOrDefault(fight.Id) + fight.Count;
        grade.Starts += fight.Count;
        answer.IsMissionCleared = ClearMissions(c, row.MissionId, grade.Missions, report);
        if (report.IsWin)
        {
            grade.Clears += fight.Count;
            answer.DropItemList = [.. Numbers(fight).SelectMany(number => Dropped(c, row.DropItemId).Select(drop => Drop(c, drop.Item, drop.Count, number)))];
            // While an event is on, fighters also drop its tickets.
            answer.EventDropItemList =
            [
                .. from number in Numbers(fight)
                   from ticket in c.Tickets(row.FightersGrade)
                   select Drop(c, ticket.Item, ticket.Count, number).As<ResultFightResponse.EventDropItemListParam>(),
            ];
            Beat(c, fight, row.CharacterId);
        }

        var friend = c.Master.Get<ClanDataTable>()[c.Master.Get<CharacterTable>()[row.CharacterId]!.ClanId]!.DefaultCharacterId;
        var level = Befriend(c, friend, report.HasGivenUpEarly ? 0 : (report.IsWin ? row.BondsPoint : row.BondsPoint / 2) * fight.Count);
        var opened = Open(c, row, level).ToArray();
        answer.CharacterList = [c.Bond(friend).As<ResultFightResponse.CharacterListParam>()];
        answer.UserCharacterFightList =
            [.. opened.Prepend(fight.Id).Select(id => c.FighterGrade(id).As<ResultFightResponse.UserCharacterFightListParam>())];
    }

    /// <summary>Opens the next grade, and the ones after it if the bond suffices: bonds also grow in easier fights.</summary>
    private static IEnumerable<long> Open(Call c, CharacterFightDeckRecord row, int level)
    {
        var (table, known) = (c.Master.Get<CharacterFightDeckTable>(), c.Doc<Fighters>().Grades);
        for (var grade = row; grade is { NextGradeId: not 0 } && level >= grade.NextGradeBondsLevel; grade = table[grade.NextGradeId])
            if (known.TryAdd(grade.NextGradeId, new())) yield return grade.NextGradeId;
    }

    /// <summary>Raises a bond, by one level at most, so that the gauge can show it.</summary>
    private static int Befriend(Call c, long character, int points)
    {
        var bonds = c.Doc<Fighters>().Bonds;
        bonds.TryAdd(character, new());
        var bond = bonds[character];
        var needed = Needed(bond.Level);
        if (needed == 0) return bond.Level;
        bond.Points += points;
        if (bond.Points < needed) return bond.Level;
        bond.Points = Math.Clamp(bond.Points - needed, 0, Math.Max(Needed(++bond.Level) - 1, 0));
        return bond.Level;

        int Needed(int level) => c.Master.Get<BondsLevelDataTable>().Records.Find(row => row.Level == level)?.PtRequired ?? 0;
    }
}
