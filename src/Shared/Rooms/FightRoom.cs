namespace Sixfold.Shared.Rooms;

/// <summary>What a fight tells its room, as far as the service reads it too.</summary>
public static class FightRoom
{
    /// <summary>How far both players are; 0 before a fight.</summary>
    public const string Sync = "r.02";
    public const int EndOfGame = 5;

    /// <summary>1: this player says that he has won.</summary>
    public const string FirstPlayerJudge = "p.21", SecondPlayerJudge = "p.22";

    /// <summary>Of a player: 0 who began, 1 the other one.</summary>
    public const string Preemptive = "p.01";
}
