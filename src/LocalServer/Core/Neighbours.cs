namespace Sixfold.LocalServer;

/// <summary>An invented player.</summary>
/// <param name="Number">The player's number, from 1. Everything else about the player follows from it.</param>
/// <param name="FriendId">The number by which others find the player.</param>
/// <param name="Name">The name, as others read it.</param>
/// <param name="Emblem">The emblem beside the name.</param>
/// <param name="Title">The title beside the name.</param>
internal sealed record Neighbour(int Number, long FriendId, string Name, long Emblem, long Title)
{
    private const int FullNumber = 47;
    private static readonly DateTime Long = new(2020, 1, 1);

    /// <summary>Whether friend requests are accepted. Otherwise they are never answered.</summary>
    public bool AcceptsFriends => Number % 4 != 0;
    public bool HasNoRoomForFriends => Number == FullNumber;

    /// <summary>Each neighbour comes at a different hour: some every day, others once in two weeks.</summary>
    public DateTime LastVisit(DateTime now)
    {
        var every = TimeSpan.FromDays(Number % 5 == 0 ? 14 : 1 + Number % 3);
        return now.AddTicks(-((now - Long).Ticks + TimeSpan.FromMinutes(Number * 397).Ticks) % every.Ticks);
    }
}

/// <summary>
/// Players who don't exist, so that nobody plays alone: friends, posts on the deck board, rankings and rooms to visit.
/// They are the same on every machine. Their names are in <c>content/texts/neighbours.txt</c>.
/// </summary>
internal sealed class Neighbours(MasterData data)
{
    /// <summary>The step between friend ids has no divisor in common with the range: no number comes twice.</summary>
    private const long FirstId = 100_000_000, Ids = 900_000_000, Step = 387_420_499;

    private Dictionary<long, Neighbour>? _byId;

    public IReadOnlyList<Neighbour> All { get; } =
    [
        .. Enumerable.Range(1, 99).Select(number => (Number: number, Name: data.Get<TextTable>()[$"NEIGHBOUR_{number:D2}"]?.ja))
            .TakeWhile(one => one.Name != null)
            .Select(one => new Neighbour(
                one.Number, FirstId + one.Number * Step % Ids, one.Name!, Pick(data.Get<EmblemTable>().Records, one.Number),
                Pick(data.Get<TitleNameTable>().Records, one.Number))),
    ];

    public Neighbour? this[long friendId] => (_byId ??= All.ToDictionary(one => one.FriendId)).GetValueOrDefault(friendId);

    private static long Pick<T>(List<T> rows, int number) where T : MasterRecord<long> => rows.Count == 0 ? 0 : rows[number % rows.Count].Id;
}
