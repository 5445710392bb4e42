using System.Globalization;

namespace Sixfold.LocalServer;

/// <summary>Events recur, and each run of one has documents of its own. What the player owns stays.</summary>
internal sealed partial class Call
{
    /// <summary>The event with this id, if it is running now.</summary>
    public SeasonEventRecord? SeasonEvent(long id) => Periods.SeasonEvent(Master, now) is { } held && held.Id == id ? held : null;
    public ClanEventRecord? ClanEvent(long id) => Periods.ClanEvent(Master, now) is { } held && held.Id == id ? held : null;
    public ElementalEventRecord? ElementalEvent(long id) => Periods.ElementalEvent(Master, now) is { } held && held.Id == id ? held : null;

    public SeasonRun Run(SeasonEventRecord held)
    {
        var run = Run<SeasonRun>(held.Id, held.StartDate);
        if (run.Board.Square == 0) run.Board = BoardState.At(Board(held.Id));
        return run;
    }

    public ClanEventRun Run(ClanEventRecord held) => Run<ClanEventRun>(held.Id, held.StartDate);
    public TournamentRun Run(ShopTournamentRecord held) => Run<TournamentRun>(held.Id, held.StartDate);
    public ElementalEventRun Run(ElementalEventRecord held) => Run<ElementalEventRun>(held.Id, held.StartDate);

    /// <summary>A document that is new each time its event starts again.</summary>
    public T Run<T>(long id, string start) where T : class, new() => Read<T>(Account, NameOfRun<T>(id), DayOf(start));

    /// <summary>
    /// What a finished run has left; ask before reading the next run's document, which replaces it even while the clock is in doubt. Null: there is none.
    /// </summary>
    public T? PastRun<T>(long id, string start, string end) where T : class, new() =>
        StampOf(Account, NameOfRun<T>(id)) is { } day && (day != DayOf(start) || IsClockSure && !Periods.Runs(start, end, now))
            ? Read<T>(Account, NameOfRun<T>(id), day)
            : null;

    public EventBoard Board(long eventId) => EventBoard.Of(Master, eventId);

    /// <summary>The tickets for running events that a win against a fighter brings.</summary>
    public IEnumerable<(long Item, int Count, string Start, string End)> Tickets(int grade)
    {
        var count = (grade + 1) / 2;
        if (Periods.ClanEvent(Master, now) is { } clan && Periods.Runs(clan.StartDate, clan.EndDate, now))
            yield return (clan.ChallengeItemId, count, clan.StartDate, clan.EndDate);
        if (Periods.ElementalEvent(Master, now) is { } elemental) yield return (elemental.TicketId, count, elemental.StartDate, elemental.EndDate);
    }

    /// <summary>Sets the player's next rolls: "3 6 1".</summary>
    [AccountWord] private static void Rolls(Call c, string numbers) => c.Doc<LoadedDice>().Rolls = Numbers(numbers);
    /// <summary>Sets where the wheel stops next.</summary>
    [AccountWord] private static void Spots(Call c, string numbers) => c.Doc<LoadedDice>().Spots = Numbers(numbers);

    /// <summary>Marks a running event's story as told: it no longer starts by itself.</summary>
    [AccountWord]
    private static void Told(Call c, long story)
    {
        if (Periods.SeasonEvent(c.Master, c.Now) is { } season && season.Id == story / 100) c.Run(season).Stories.Add(story);
        if (Periods.ClanEvent(c.Master, c.Now) is { } clan && clan.Id == story / 100) c.Run(clan).Stories.Add(story);
        if (Periods.ElementalEvent(c.Master, c.Now) is { } elemental && elemental.Id == story / 100) c.Run(elemental).Stories.Add(story);
    }

    private static string NameOfRun<T>(long id) => $"{typeof(T).Name} {id}";
    private static long DayOf(string start) => GameDay.Of(Periods.Date(start) ?? default);
    private static List<int> Numbers(string text) =>
        [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => int.Parse(word, CultureInfo.InvariantCulture))];
}
