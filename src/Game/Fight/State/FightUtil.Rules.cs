namespace Client.Scenes.Fight;

/// <summary>Small rules that commands, screens and computer players share. In front S, R1 and R2; behind them R3, R4 and R5.</summary>
public static partial class FightUtil
{
    public static bool IsSpearheadCircle(CircleId id) => id == CircleId.S;
    public static bool IsRearguardCircle(CircleId id) => id is >= CircleId.R1 and <= CircleId.R5;
    public static bool IsFrontCircle(CircleId id) => id is >= CircleId.S and <= CircleId.R2;
    /// <summary>Whatever isn't in front, even no circle at all.</summary>
    public static bool IsRearCircle(CircleId id) => !IsFrontCircle(id);
    public static bool IsMovableCircle(CircleId id) => SwapRgCircleId(id) != CircleId.None;

    /// <summary>The other circle of the column.</summary>
    public static CircleId SwapCircleId(CircleId id) => id switch
    {
        >= CircleId.S and <= CircleId.R2 => id + 3,
        >= CircleId.R3 and <= CircleId.R5 => id - 3,
        _ => CircleId.None,
    };

    /// <summary>The same for the side columns only: nobody moves on or behind the lead circle.</summary>
    public static CircleId SwapRgCircleId(CircleId id) => id is CircleId.S or CircleId.R3 ? CircleId.None : SwapCircleId(id);

    /// <summary>Left and right exchanged.</summary>
    public static CircleId FlipCircleId(CircleId id) => id switch
    {
        CircleId.S or CircleId.R3 => id,
        CircleId.R1 or CircleId.R4 => id + 1,
        CircleId.R2 or CircleId.R5 => id - 1,
        _ => CircleId.None,
    };

    public static bool IsSpearheadCircle(int id) => IsSpearheadCircle((CircleId)id);
    public static bool IsRearguardCircle(int id) => IsRearguardCircle((CircleId)id);
    public static bool IsFrontCircle(int id) => IsFrontCircle((CircleId)id);
    public static bool IsRearCircle(int id) => IsRearCircle((CircleId)id);
    public static bool IsMovableCircle(int id) => IsMovableCircle((CircleId)id);
    public static int SwapCircleId(int id) => (int)SwapCircleId((CircleId)id);
    public static int SwapRgCircleId(int id) => (int)SwapRgCircleId((CircleId)id);
    public static int FlipCircleId(int id) => (int)FlipCircleId((CircleId)id);

    public static bool IsRankFight(FightType type) => type == FightType.Rank;
    public static bool IsFriendFight(FightType type) => type == FightType.Friend;
    public static bool IsStoryFight(FightType type) => type == FightType.Story;
    public static bool IsCharacterFight(FightType type) => type == FightType.Character;
    public static bool IsSeasonEventFight(FightType type) => type is FightType.SeasonQualifying or FightType.SeasonFinalGame;
    public static bool IsClanEventFight(FightType type) => type == FightType.ClanEvent;
    public static bool IsShopFight(FightType type) => type is FightType.Shop or FightType.ShopSenior;
    public static bool IsElementalEventFight(FightType type) => type == FightType.ElementalEvent;
    public static bool IsTutorialFight(FightType type) => type == FightType.Tutorial;
    public static bool IsTrainingFight(FightType type) => type == FightType.Training;
    public static bool IsChallengeFight(FightType type) => type == FightType.Challenge;
    public static bool IsExtraFight(FightType type) => IsTrainingFight(type) || IsChallengeFight(type);
    public static bool IsDebugFight(FightType type) => type == FightType.Debug;

    public static bool IsManualOperation(PlayerContext? player) => player?.IsManualOperation ?? false;
    public static bool IsManualOperation(UnitContext? unit) => IsManualOperation(unit?.Player);
    public static bool IsManualOperation(CardNodes? card) => IsManualOperation(card?.Player);

    /// <summary>Nobody here can choose: an automatic choice is made.</summary>
    public static bool IsAgentWithChoose(FightContext context) => context.HasTimedOut || !context.TurnPlayer.IsOwner || context.TurnPlayer.IsCpuOperation;

    public static bool IsFirstFighterAndFirstTurn(IFightContext context) => context.TurnCount == 1 && context.TurnPlayer.IsFirstAttacker;
    public static bool IsSecondFighterAndFirstTurn(IFightContext context) => context.TurnCount == 1 && !context.TurnPlayer.IsFirstAttacker;

    public static int ClampPower(int power) => Math.Clamp(power, FightDefines.MinPower, FightDefines.MaxPower);
    public static int ToUniqueId(UnitContext? unit) => UnitContext.IsValid(unit) ? unit.UniqueId : 0;
    /// <summary>The unit behind this one, if it could boost.</summary>
    public static UnitContext? HelperOf(UnitContext front) =>
        front.Player!.GetOppositeUnit(front) is { IsBoostable: true } helper && !front.BoostRefused ? helper : null;

    public static CircleController? ToCircle(UnitContext? unit) => UnitContext.IsValid(unit) ? unit.Player?.GetCircleController(unit.CircleId) : null;
    public static int GetOffencePower(UnitContext? offence, UnitContext? booster) => GetDefencePower(offence) + GetDefencePower(booster);
    public static int GetDefencePower(UnitContext? unit) => UnitContext.IsValid(unit) ? unit.TotalPower : 0;
}
