namespace Sixfold.LocalServer;

/// <summary>The fighters whom the player can challenge.</summary>
internal sealed partial class Call
{
    private List<long>? _fighters;

    /// <summary>The fighters that the player's grade and story have unlocked. Their first grade is open from then on.</summary>
    public IReadOnlyList<long> Fighters => _fighters ??= FindFighters();

    public BondRow Bond(long character)
    {
        var bond = Doc<Fighters>().Bonds[character];
        return new() { CharacterId = character, BondsLevel = bond.Level, BondsPoint = bond.Points };
    }

    /// <summary>The player's record in an open grade.</summary>
    public CharacterFightRow FighterGrade(long id)
    {
        var grade = Doc<Fighters>().Grades[id];
        var most = Master.Get<CharacterFightDeckTable>()[id]?.MaxFightCount ?? 0;
        var today = Today<TodaysFights>();
        return new()
        {
            CharacterFightId = id,
            ClearCount = grade.Clears,
            StartCount = grade.Starts,
            MissionCleared1 = grade.Missions[0],
            MissionCleared2 = grade.Missions[1],
            MissionCleared3 = grade.Missions[2],
            IsStockLimited = most > 0,
            StockCount = Math.Max(most - today.Fought.GetValueOrDefault(id), 0),
            RecoverCount = today.Refills.GetValueOrDefault(id),
        };
    }

    private List<long> FindFighters()
    {
        var (known, grades) = (Doc<Fighters>(), Master.Get<CharacterFightDeckTable>().Records);
        var later = grades.Select(grade => (long)grade.NextGradeId).ToHashSet();
        var here = grades.GroupBy(grade => (long)grade.CharacterId).Where(own => IsReleased(own.Key)).ToArray();
        foreach (var own in here)
        {
            known.Bonds.TryAdd(own.Key, new());
            foreach (var first in own.Where(grade => !later.Contains(grade.Id))) known.Grades.TryAdd(first.Id, new());
        }
        return [.. here.Select(own => own.Key)];
    }

    private bool IsReleased(long character) =>
        Master.Get<CharacterTable>()[character] is { } who
        && who.ReleaseFG <= Player.Grade && (Master.Get<ClanDataTable>()[who.ClanId]?.ReleaseFG ?? 0) <= Player.Grade
        && (who.ReleaseStoryId <= 0 || Doc<Stories>().All.GetValueOrDefault(who.ReleaseStoryId)?.IsClear == true);
}
