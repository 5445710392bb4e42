namespace Client.Scenes.Fight;

/// <summary>Why a fight was decided.</summary>
public enum JudgeReason : byte
{
    Default = 0, MaxDamage = 1, LibraryOut = 2, ShAbsent = 3, TimeOut = 4, GiveUp = 5,
    // Old results and saves may contain 6.
    /// <summary>This client or the other one lost the connection before this one saw the end. The room knew who had won.</summary>
    Unseen = 7,
}

/// <summary>Points at which both players wait for each other.</summary>
public enum FightSyncId
{
    Default = 0, EndOfLoading = 1, EndOfVs = 2, EndOfMulligan = 3, EndOfStandUp = 4, EndOfGame = Sixfold.Shared.Rooms.FightRoom.EndOfGame,
}

/// <summary>Why a fight could not begin or go on.</summary>
public enum FightErrorCode
{
    None = 0, JoinRoomFailure = 1, InvalidMatch = 2, OpponentDidNotReturn = 3, UnreadableSave = 4,
}

/// <summary>How a hand lies on the board.</summary>
public enum HandsLayoutMode
{
    None = 0, Arc = 1, Seq = 2,
}

/// <summary>Bits of a unit's status word: bit n is 1 &lt;&lt; n.</summary>
public enum UnitStatusBits
{
    None = 0, Rest = 1, Bind = 2, Delete = 3, Dominate = 4, Lock = 5, Remove = 6, Restraint = 7, LostRestraintDuringFight = 8,
    LostRestraintDuringTurn = 9, Resist = 10, Paralyze = 11, Intercept = 12, LostInterceptDuringFight = 13, LostInterceptContinuous = 14,
    IgnoreIntercept = 15, AimRear = 16, AimRearOpposite = 17, LostTwinDrive = 18, RefuseBoost = 19, PreventGuard = 20, CanNotAttack = 21,
    CanNotBoost = 22, LostAllAbility = 23, CanNotStand = 24, DoNotRetireWithOppoEffect = 25,
}

/// <summary>How long a change of a unit lasts; also the slot that holds it.</summary>
public enum Expiration
{
    Fight = 0, Continuous = 1, Battle = 2, Turn = 3,
}
