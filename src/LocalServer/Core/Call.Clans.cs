namespace Sixfold.LocalServer;

/// <summary>The player's standing with clans.</summary>
internal sealed partial class Call
{
    private readonly HashSet<long> _changedClans = [];

    /// <summary>The clans that this call has touched, for its answer.</summary>
    public IEnumerable<ClanInfoRow> ChangedClans => _changedClans.Select(Row);

    /// <summary>Every clan in the tables, including those added after the player had begun.</summary>
    public IEnumerable<ClanInfoRow> AllClans => Master.Get<ClanDataTable>().Records.Select(clan => Row(clan.Id));

    public Clans.Clan Clan(long id)
    {
        var clans = Doc<Clans>().All;
        return clans.TryGetValue(id, out var clan) ? clan : clans[id] = new();
    }

    /// <summary>Gives a clan experience. It rises by one level at most, and pays the reward listed for the level it leaves.</summary>
    public void GiveExperience(long id, int points)
    {
        var clan = Clan(id);
        var levels = Master.Get<ClanLvTable>().Records.Where(row => row.ClanId == id).ToDictionary(row => row.Level);
        if (!levels.TryGetValue(clan.Level, out var level)) return;
        _changedClans.Add(id);
        clan.Points += points;
        if (!levels.TryGetValue(clan.Level + 1, out var next))
        {
            clan.Points = Math.Min(clan.Points, level.PtRequired);
            return;
        }

        if (clan.Points < level.PtRequired) return;
        clan.Points = Math.Min(clan.Points - level.PtRequired, Math.Max(next.PtRequired - 1, 0));
        clan.Level++;
        if (level.ItemId != 0) Give(level.ItemId, level.Count);
    }

    [AccountWord] private static void Won(Call c, long clan, long ranked) => c.Clan(clan).RankedWins = (int)ranked;

    private ClanInfoRow Row(long id)
    {
        var clan = Clan(id);
        return new() { ClanId = id, ClanLv = clan.Level, ClanExp = clan.Points, RankFightWins = clan.RankedWins };
    }
}
