using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.Desktop;

/// <summary>What half an hour a day brings, by source: the amount of each thing, by its id.</summary>
internal sealed class DaysIncome
{
    public const long Gem = 101000000, Ticket = 400001001, MarketCoin = 500000101;
    private const int DailyCard = 1, Wins = 5, WinsAgainstFighters = 3, UsualGrade = 2, DaysOfSeason = 90;
    /// <summary>Season points for a won fight: the win itself, and the deeds of a usual fight.</summary>
    private const int PointsOfWin = 45;

    private readonly MasterData _data;

    public DaysIncome(MasterData data)
    {
        _data = data;
        Sources =
        [
            ("daily hello", Hello()),
            ("missions", Missions()),
            ($"{WinsAgainstFighters} fighters beaten", Fighters()),
            ("the season's way", Season()),
        ];
        Things = Sum(Sources.Select(source => source.Things));
    }

    public (string Name, Dictionary<long, double> Things)[] Sources { get; }
    /// <summary>The whole income together.</summary>
    public Dictionary<long, double> Things { get; }

    public double Of(long thing) => Things.GetValueOrDefault(thing);

    private static Dictionary<long, double> Sum(IEnumerable<IEnumerable<KeyValuePair<long, double>>> parts) =>
        parts.SelectMany(part => part).GroupBy(thing => thing.Key).ToDictionary(same => same.Key, same => same.Sum(thing => thing.Value));

    private static KeyValuePair<long, double> Some(long thing, double count) => new(thing, count);

    private Dictionary<long, double> Hello()
    {
        var group = _data.Get<LoginBonusDateTable>().Records.First(card => card.LoginBonusType == DailyCard).LoginBonusGroupId;
        var days = _data.Get<LoginBonusTable>().Records.Where(day => day.LoginBonusGroupId == group).ToArray();
        return Sum(days.Select(day => _data.Get<ItemGroupTable>().Records
            .Where(item => item.ItemGroupId == day.ItemGroupId).Take(1)
            .Select(item => Some(item.ItemId, (double)item.Count / days.Length))));
    }

    /// <summary>A mission of each category, weighted by its chance of being drawn.</summary>
    private Dictionary<long, double> Missions() => Sum(
        from category in _data.Get<DailyQuestTable>().Records.GroupBy(row => row.DailyCategory)
        let all = (double)category.Sum(row => row.Probability)
        from row in category
        let rewards = _data.Get<QuestTable>()[row.QuestId]?.QuestItemGroupId
        select _data.Get<QuestItemTable>().Records.Where(item => item.QuestItemGroupId == rewards)
            .Select(item => Some(item.ItemId, item.Count * row.Probability / all)));

    /// <summary>Fights with a fighter of a usual grade, whoever it is.</summary>
    private Dictionary<long, double> Fighters()
    {
        var grades = _data.Get<CharacterFightDeckTable>().Records.Where(row => row.FightersGrade == UsualGrade).ToArray();
        return Sum(grades.Select(grade => _data.Get<DropItemTable>().Records.Where(drop => drop.DropItemId == grade.DropItemId)
            .Select(drop => Some(drop.ItemId, drop.Count * drop.Rate / 100.0 * WinsAgainstFighters / grades.Length))));
    }

    /// <summary>The steps that this many wins reach, spread over the season.</summary>
    private Dictionary<long, double> Season()
    {
        const int points = Wins * PointsOfWin * DaysOfSeason;
        var reached = _data.Get<ShpRewardGroupTable>().Way(1, 0, points).Where(step => step.Points <= points);
        return Sum([reached.Select(step => Some(step.ItemId, (double)step.Count / DaysOfSeason))]);
    }
}
