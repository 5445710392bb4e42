namespace Client.Scenes.Fight;

/// <summary>A command's number on its way to the other client. The odd spelling of 12 is found in old logs.</summary>
public enum CommandId
{
    EOC = 0, TurnProgress = 1, CheckProgress = 2, AbilityProgress = 3, ExtendTime = 4, SyncTime = 5, AddInductions = 6, ResetContinuous = 7,
    InductionCheck = 8, RegistActives = 9, EndOfAutoAbilities = 10, InitializeInvoke = 11, SetCostTaget = 12, CostsPay = 13, StartOfEffect = 14,
    SetEffectTarget = 15, SetEffectOption = 16, SetRefParam = 17, EndOfEffect = 18, FinalizeInvoke = 19, StandUp = 20, PlayMovie = 21,
    ChangePhase = 22, Emote = 23, Judgement = 24, LibraryOut = 25, GiveUp = 26, Mulligan = 27, ShuffleLibrary = 28, Draw = 29, Drop = 30,
    Bounce = 31, Return = 32, DrawUnit = 33, SetUnitStatus = 34, Stand = 35, Rest = 36, Paralyze = 37, LostRestraint = 38, LoadCards = 39,
    AddPower = 40, AddCritical = 41, Hit = 42, SendToDamage = 43, Heal = 44, AttackGuard = 45, LastDamage = 46, GiveDamageToUnit = 47,
    ResetUnitDamage = 48, DecreaseDrive = 49, CounterCorB = 50, SoulCharge = 51, SoulBlast = 52, SendToSoul = 53, Bind = 54, Banish = 55,
    CheckTiming = 56, SoulToSpearhead = 57, Ride = 58, Call = 59, Retire = 60, Move = 61, Swap = 62, Attack = 63, TakeTrigger = 64,
    ReturnTrigger = 65, SetSentinel = 66, Sentinel = 67, DoCloseStep = 68, DoEndPhase = 69, FinalizeEndPhase = 70, EndOfTurn = 71, EndOfPhase = 72,
    EndOfCheck = 73, PhaseLoop = 74, AddHandUnit = 75, SuperiorRide = 76, SuperiorCall = 77, Forerunner = 78, PutOnToSc = 79, AddTrigger = 80,
    AddAbility = 81, DisplayCard = 82, TimeOut = 83, Sync = 84, LoadLibrary = 85, GiveUpRequest = 86, GiveUpAccept = 87,
    // New ids begin at 100. Lower ones are fixed: other clients and stored fights know them.
    Decline = 100,
}
