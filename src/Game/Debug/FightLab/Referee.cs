using Client.Scenes.Fight;
using static Client.Scenes.Fight.TurnProgressId;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Plays a fight by the rules and without tactics: anything allowed may happen, and <see cref="Chance.Decide"/> chooses.
/// Its only state is the fight's own progress, so it can continue from any saved fight.
/// </summary>
public sealed partial class Referee(LabFight lab, IChooser player)
{
    /// <summary>The first and the last step of each phase.</summary>
    private static readonly Dictionary<FightPhase, (TurnProgressId First, TurnProgressId Last)> Ranges = new()
    {
        [FightPhase.Stand] = (StandPhase_Start, StandPhase_End),
        [FightPhase.Draw] = (DrawPhase_Start, DrawPhase_End),
        [FightPhase.Ride] = (RidePhase_Start, RidePhase_End),
        [FightPhase.Main] = (MainPhase_Start, MainPhase_End),
        [FightPhase.Battle] = (BattlePhase_Start, BattlePhase_End),
        [FightPhase.End] = (EndPhase_Start, EndPhase_End),
    };

    private FightPhase _entered;

    public Referee(LabFight lab) : this(lab, new ChooserByChance()) { }

    public FightContext Fight => lab.Fight;
    private PlayerContext Me => Fight.TurnPlayer;

    /// <summary>Raised where the game saves the fight: whenever a phase begins, and in the middle of the end phase.</summary>
    public event Action? Saving;

    public void Play()
    {
        while (!Fight.HasJudged && !LabFight.IsTooLong(Fight)) Step();
    }

    /// <summary>One batch of commands, and the checks that it triggers.</summary>
    public void Step()
    {
        Enter();
        lab.Issue(Batch(Fight.TurnProgress));
        RunChecks();
    }

    private void RunChecks()
    {
        _invocations = 0;
        while (Fight.InCheckTiming && !Fight.HasJudged) lab.Issue(Check(Fight.CheckProgress));
    }

    private void Enter()
    {
        var phase = Fight.FightPhase;
        if (Ranges.TryGetValue(phase, out var range) && (Fight.TurnProgress < range.First || Fight.TurnProgress > range.Last))
            Fight.SetTurnProgress(range.First);
        if (phase == _entered && Fight.TurnProgress != EndPhase_Check1) return;
        _entered = phase;
        Saving?.Invoke();
    }

    private static CommandTurnProgress Go(TurnProgressId next) => new(next);
    private static ICommand?[] Check(TurnProgressId next) => [Go(next), CommandManager.CreateCheckTiming()];
    private ICommand?[] Announce(FightPhase phase, TurnProgressId next) => [new CommandChangePhase(phase, Me.PreemptiveId), Go(next)];
    private static ICommand?[] End(FightPhase phase, FightPhase next) => [new CommandEndOfPhase(phase, next)];

    private ICommand?[] Batch(TurnProgressId at) => Fight.FightPhase == FightPhase.Loop ? HandOver() : at switch
    {
        StandPhase_Start => Announce(FightPhase.Stand, StandPhase_Main),
        StandPhase_Main => [StandAll(), Go(StandPhase_Check1)],
        StandPhase_Check1 => Check(StandPhase_End),
        StandPhase_End => End(FightPhase.Stand, FightPhase.Draw),

        DrawPhase_Start => [Go(DrawPhase_Main)],
        DrawPhase_Main =>
            [new CommandDraw(Me.PreemptiveId, FightUtil.IsSecondFighterAndFirstTurn(Fight) ? 2 : 1, CommandDraw.ReasonId.None, 0, false), Go(DrawPhase_Check1)],
        DrawPhase_Check1 => Check(DrawPhase_End),
        DrawPhase_End => End(FightPhase.Draw, FightPhase.Ride),

        RidePhase_Start => Announce(FightPhase.Ride, RidePhase_Init),
        RidePhase_Init => [Go(RidePhase_Check1)],
        RidePhase_Check1 => Check(RidePhase_Playable),
        RidePhase_Playable => [Ride(), Go(RidePhase_Check2)],
        RidePhase_Check2 => Check(RidePhase_End),
        RidePhase_End => End(FightPhase.Ride, FightPhase.Main),

        MainPhase_Start => Announce(FightPhase.Main, MainPhase_Check1),
        MainPhase_Check1 => Check(MainPhase_Playable),
        MainPhase_Playable => Arrange() ?? [Go(MainPhase_End)],
        MainPhase_End => End(FightPhase.Main, FightUtil.IsFirstFighterAndFirstTurn(Fight) ? FightPhase.End : FightPhase.Battle),

        BattlePhase_Start => Announce(FightPhase.Battle, StartStep_Check1),
        StartStep_Check1 => Check(BattlePhase_Playable),
        BattlePhase_Playable => [Go(ChooseAttack() ? Battle_Start : BattlePhase_End)],
        BattlePhase_End => End(FightPhase.Battle, FightPhase.End),

        EndPhase_Start => Announce(FightPhase.End, EndPhase_Main),
        EndPhase_Main => [new CommandDoEndPhase(Me.PreemptiveId), Go(EndPhase_Check1)],
        EndPhase_Check1 => Check(EndPhase_Check2),
        EndPhase_Check2 => Check(EndPhase_Finalize),
        EndPhase_Finalize => [new CommandFinalizeEndPhase(Me.PreemptiveId), Go(EndPhase_End)],
        EndPhase_End => End(FightPhase.End, FightPhase.Loop),
        _ => Battle(at),
    };

    private ICommand?[] HandOver() =>
        [new CommandPhaseLoop(Me.PreemptiveId), Go(StandPhase_Start), new CommandEndOfPhase(FightPhase.Loop, FightPhase.Stand)];

    private CommandStand? StandAll()
    {
        var ids = Ids(Me.FieldUnits, unit => unit.IsStandable);
        return ids.Length > 0 ? new CommandStand(ids, CommandStand.StandReason.Phase, 0) : null;
    }

    private static int[] Ids(IEnumerable<UnitContext?> units, Func<UnitContext, bool> which) =>
        [.. units.OfType<UnitContext>().Where(unit => UnitContext.IsValid(unit) && which(unit)).Select(unit => unit.UniqueId)];
}
