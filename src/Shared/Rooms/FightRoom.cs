namespace Sixfold.Shared.Rooms;

/// <summary>What a fight tells its room, as far as the service reads it too.</summary>
public static class FightRoom
{
    /// <summary>How far both players are; 0 before a fight.</summary>
    public const string Sync = "r.02";
    public const int EndOfGame = 5;

    /// <summary>1: this player says that he has won.</summary>
    public const string FirstPlayerJudge = "p.21", SecondPlayerJudge = "p.22";

    /// <summary>Users to whom the places belong, in a room that is made again for a fight under way.</summary>
    public const string Fighters = "r.fighters";

    /// <summary>What tells how a fight has ended, and whose it was.</summary>
    public static string[] End => [Sync, FirstPlayerJudge, SecondPlayerJudge, Fighters];

    /// <summary>Of a friends' table: who sits there, and who watches.</summary>
    public const string FirstSeat = "r.r.03.p1", SecondSeat = "r.r.03.p2", Watchers = "r.r.06";

    /// <summary>What the lobby shows of a friends' table.</summary>
    public static string[] OfTable => [FirstSeat, SecondSeat, Watchers, Sync];

    /// <summary>Of a player: 0 who began, 1 the other one.</summary>
    public const string Preemptive = "p.01";

    /// <summary>Of a player: whether he fights or watches. Others hear it as the service knows it: a room has two places.</summary>
    public const string Role = "p.00";
    public const int Fights = 1, Watches = 2;

    /// <summary>These keys are the fighters' own.</summary>
    public static bool IsFighters(string key) =>
        key != Watchers && (key.StartsWith("r.", StringComparison.Ordinal) || key is FirstPlayerJudge or SecondPlayerJudge);
}
