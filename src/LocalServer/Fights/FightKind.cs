namespace Sixfold.LocalServer.Fights;

/// <summary>What differs between kinds of fights. A new kind is a class and a line in the table.</summary>
internal abstract class FightKind
{
    private static readonly Dictionary<FightType, FightKind> Kinds = new()
    {
        [FightType.Rank] = new RankedFight(),
        [FightType.Shop] = new TournamentFight(),
        [FightType.Story] = new StoryFight(),
        [FightType.Character] = new FighterQuest(),
        [FightType.Training] = new ExtraFight(),
        [FightType.Challenge] = new ExtraFight(),
        [FightType.SeasonQualifying] = new SeasonFight(),
        [FightType.SeasonFinalGame] = new SeasonBoss(),
        [FightType.ClanEvent] = new ClanEventFight(),
        [FightType.ElementalEvent] = new ElementalEventFight(),
    };

    public static FightKind? Of(FightType type) => Kinds.GetValueOrDefault(type);

    /// <summary>Whether several can be settled at once. Each must have a price: otherwise there would be no limit to how many.</summary>
    public virtual bool CanBeQuick => false;

    /// <summary>Refuses a fight that isn't possible; returns the stamina that a single one costs.</summary>
    public abstract int Start(Call c, OpenFight fight);

    /// <summary>Books what the fight brings, and fills in what the result screens show of it.</summary>
    public abstract void Finish(Call c, OpenFight fight, FightReport report, ResultFightResponse answer);

    /// <summary>Counts a fighter as beaten: for missions it doesn't matter in which kind of fight.</summary>
    protected static void Beat(Call c, OpenFight fight, long fighter)
    {
        c.Did(Deed.BeatFighter, fight.Count);
        c.Did(Deed.BeatCharacter, fight.Count, fighter);
    }

    /// <summary>Gives experience to the clan of the player's deck, and returns the clan; 0: the deck has none.</summary>
    protected static long GiveExperience(Call c, OpenFight fight, FightReport report)
    {
        var clan = c.Doc<Decks>().All.Find(deck => deck.Id == fight.Deck)?.Clan ?? 0;
        if (clan != 0) c.GiveExperience(clan, c.Master.Get<ExpTable>()[(int)report.Outcome]?.Exp ?? 0);
        return clan;
    }

    /// <summary>What drops this time, out of everything that may drop.</summary>
    protected static IEnumerable<(long Item, int Count)> Dropped(Call c, long group) =>
        c.Master.Get<DropItemTable>().Records.Where(drop => drop.DropItemId == group && c.Chance.Next(100) < drop.Rate)
            .Select(drop => (drop.ItemId, drop.Count));

    protected static ResultFightResponse.DropItemListParam Drop(Call c, long item, long count, int number)
    {
        c.Give(item, count);
        return new() { Type = (int)ItemKinds.Of(c.Master, item), ItemId = item, Count = (int)count, Index = number };
    }

    /// <summary>The numbers of quick fights; 0 for a single one.</summary>
    protected static IEnumerable<int> Numbers(OpenFight fight) => Enumerable.Range(1, fight.Count).Select(number => fight.IsQuick ? number : 0);

    /// <summary>Marks and rewards missions cleared for the first time; returns a flag for each, in the fight's order.</summary>
    protected static bool[] ClearMissions(Call c, long[] missions, bool[] cleared, FightReport report)
    {
        var news = new bool[cleared.Length];
        for (var i = 0; i < cleared.Length; i++)
        {
            if (cleared[i] || missions[i] == 0 || !report.Missions.Contains(missions[i])) continue;
            cleared[i] = news[i] = true;
            if (c.Master.Get<MissionTable>()[missions[i]] is { ItemId: not 0 } mission) c.Give(mission.ItemId, mission.Count);
        }
        return news;
    }
}
