namespace Sixfold.Shared.Rooms;

/// <summary>The properties of a fight's room that the service reads, too.</summary>
public static class FightRoom
{
    /// <summary>How far both players are; 0 before a fight.</summary>
    public const string Sync = "r.02";
    public const int EndOfGame = 5;

    /// <summary>1: this player reports a victory; 0: a defeat.</summary>
    public const string FirstPlayerJudge = "p.21", SecondPlayerJudge = "p.22";

    /// <summary>A player has won by waiting for the other one, and won't come to the next table.</summary>
    public const string WonByWaiting = "r.03";

    /// <summary>The users for whom the places are reserved when a room is made again for a fight under way.</summary>
    public const string Fighters = "r.fighters";

    /// <summary>The properties that say how a fight has ended, and whose it was.</summary>
    public static string[] End => [Sync, FirstPlayerJudge, SecondPlayerJudge, WonByWaiting, Fighters];

    /// <summary>Of a friends' table: who sits there, and who watches.</summary>
    public const string FirstSeat = "r.r.03.p1", SecondSeat = "r.r.03.p2", Watchers = "r.r.06";

    /// <summary>What the lobby shows of a friends' table.</summary>
    public static string[] OfTable => [FirstSeat, SecondSeat, Watchers, Sync];

    /// <summary>Of a player: 0 for the one who began, 1 for the other.</summary>
    public const string Preemptive = "p.01";

    /// <summary>Of a player: fighting or watching. Others see what the service makes of it: a room has two places.</summary>
    public const string Role = "p.00";
    public const int Fights = 1, Watches = 2;

    /// <summary>Only the fighters may set these keys.</summary>
    public static bool IsFighters(string key) =>
        key != Watchers && (key.StartsWith("r.", StringComparison.Ordinal) || key is FirstPlayerJudge or SecondPlayerJudge);
}
