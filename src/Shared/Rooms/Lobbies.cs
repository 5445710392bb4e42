namespace Sixfold.Shared.Rooms;

/// <summary>Lobbies that both the game and the service know by name.</summary>
public static class Lobbies
{
    /// <summary>Where ranked fights and tournaments find opponents.</summary>
    public const string Opponents = "RankAndShop";
}
