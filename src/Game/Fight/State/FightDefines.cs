using Sixfold.Shared.Rooms;

namespace Client.Scenes.Fight;

public static class FightDefines
{
    public static readonly Vector2 CardSize = new(168, 219);

    /// <summary>Tags around a saved fight.</summary>
    public const string ChunkOpen = "NEXA", ChunkExit = "nexa";

    public const int MaxDeck = 40, MaxHand = 9, DealCount = 5;
    /// <summary>With this many cards left in the deck, a player has about two turns.</summary>
    public const int FewCards = 5;
    public const int MinCircleId = 1, MaxCircleId = 6, CirclesOfSide = 6;
    public const int MinPower = 0, MaxPower = 999999, MaxPowerPlus1 = 1000000, TriggerPower = FightRules.TriggerPower, ShieldBoost = FightRules.ShieldPower;
    public const float AutoMultiplierDefault = 2.5f, AutoMultiplierHigh = 5;
    /// <summary>One slot of changes for each expiration.</summary>
    public const int MaxExpiration = 4;

    /// <summary>What the room of an online fight publishes.</summary>
    public const string RoomPropInitiative = "r.01", RoomPropSync = FightRoom.Sync, RoomPropMulligan1st = "r.10",
        RoomPropMulligan2nd = "r.11", RoomPropTurnFighterName = "r.TurnFighterName";

    /// <summary>What each client in the room publishes. The two judges are properties of the room, whatever their names say.</summary>
    public const string PlayerPropRole = FightRoom.Role, PlayerPropPreemptive = FightRoom.Preemptive, PlayerPropSync = "p.02", PlayerPropShippingNo = "p.03",
        PlayerPropGiveUpRequested = "p.10", PlayerPropGiveUpAccepted = "p.11", PlayerPropFirstPlayerJudge = FightRoom.FirstPlayerJudge, PlayerPropSecondPlayerJudge = FightRoom.SecondPlayerJudge,
        PlayerPropUserName = "p.UserName";

    /// <summary>The client's last turn that ran out of time.</summary>
    public const string PlayerPropTimeOutTurn = "p.04";
    /// <summary>Hashes of the fight's setup, and of the fight when the current turn began: both clients must have the same.</summary>
    public const string PlayerPropSetup = "p.05", PlayerPropTurn = "p.06";
    /// <summary>The client has been away, and compares its progress with the other's: see SceneFight.Resync.</summary>
    public const string PlayerPropCatchingUp = "p.07";
    /// <summary>The client is waiting for the other one to act.</summary>
    public const string PlayerPropWaits = "p.08";
}
