using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Plays a fight by the rules and without tactics: whatever is allowed may happen, and <see cref="Chance.Decide"/> chooses.
/// All it knows is the fight's own progress, so it goes on from any saved one.
/// </summary>
public sealed partial class Referee(LabFight lab, IChooser player)
{
    /// <summary>The first progress of each phase.</summary>
    private static readonly Dictionary<FightPhase, (TurnProgressId First, TurnProgressId Last)> Ranges = new()
    {
        [FightPhase.Stand] = (TurnProgressId.StandPhase_Start, TurnProgressId.StandPhase_End),
        [FightPhase.Draw] = (TurnProgressId.DrawPhase_Start, TurnProgressId.DrawPhase_End),
        [FightPhase.Ride] = (TurnProgressId.RidePhase_Start, TurnProgressId.RidePhase_End),
        [FightPhase.Main] = (TurnProgressId.MainPhase_Start, TurnProgressId.MainPhase_End),
        [FightPhase.Battle] = (TurnProgressId.BattlePhase_Start, TurnProgressId.BattlePhase_End),
        [FightPhase.End] = (TurnProgressId.EndPhase_Start, TurnProgressId.EndPhase_End),
    };

    private FightPhase _entered;

    public Referee(LabFight lab) : this(lab, new ChooserByChance()) { }

    public FightContext Fight => lab.Fight;
    private PlayerContext Me => Fight.TurnPlayer;

    /// <summary>Where the game saves the fight: whenever a phase begins, and in the middle of the end phase.</summary>
    public event Action? Saving;

    public void Play()
    {
        while (!Fight.HasJudged) Step();
    }

    /// <summary>One batch of commands, and the checks that it opens.</summary>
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
        if (phase == _entered && Fight.TurnProgress != TurnProgressId.EndPhase_Check1) return;
        _entered = phase;
        Saving?.Invoke();
    }

    private static CommandTurnProgress Go(TurnProgressId next) => new(next);
    private static ICommand?[] Check(TurnProgressId next) => [Go(next), CommandManager.CreateCheckTiming()];
    private ICommand?[] Announce(FightPhase phase, TurnProgressId next) => [new CommandChangePhase(phase, Me.PreemptiveId), Go(next)];
    private static ICommand?[] End(FightPhase phase, FightPhase next) => [new CommandEndOfPhase(phase, next)];

    private ICommand?[] Batch(TurnProgressId at) => Fight.FightPhase == FightPhase.Loop ? HandOver() : at switch
    {
        TurnProgressId.StandPhase_Start => Announce(FightPhase.Stand, TurnProgressId.StandPhase_Main),
        TurnProgressId.StandPhase_Main => [StandAll(), Go(TurnProgressId.StandPhase_Check1)],
        TurnProgressId.StandPhase_Check1 => Check(TurnProgressId.StandPhase_End),
        TurnProgressId.StandPhase_End => End(FightPhase.Stand, FightPhase.Draw),

        TurnProgressId.DrawPhase_Start => [Go(TurnProgressId.DrawPhase_Main)],
        TurnProgressId.DrawPhase_Main =>
            [new CommandDraw(Me.PreemptiveId, FightUtil.IsSecondFighterAndFirstTurn(Fight) ? 2 : 1, CommandDraw.ReasonId.None, 0, false), Go(TurnProgressId.DrawPhase_Check1)],
        TurnProgressId.DrawPhase_Check1 => Check(TurnProgressId.DrawPhase_End),
        TurnProgressId.DrawPhase_End => End(FightPhase.Draw, FightPhase.Ride),

        TurnProgressId.RidePhase_Start => Announce(FightPhase.Ride, TurnProgressId.RidePhase_Init),
        TurnProgressId.RidePhase_Init => [Go(TurnProgressId.RidePhase_Check1)],
        TurnProgressId.RidePhase_Check1 => Check(TurnProgressId.RidePhase_Playable),
        TurnProgressId.RidePhase_Playable => [Ride(), Go(TurnProgressId.RidePhase_Check2)],
        TurnProgressId.RidePhase_Check2 => Check(TurnProgressId.RidePhase_End),
        TurnProgressId.RidePhase_End => End(FightPhase.Ride, FightPhase.Main),

        TurnProgressId.MainPhase_Start => Announce(FightPhase.Main, TurnProgressId.MainPhase_Check1),
        TurnProgressId.MainPhase_Check1 => Check(TurnProgressId.MainPhase_Playable),
        TurnProgressId.MainPhase_Playable => Arrange() ?? [Go(TurnProgressId.MainPhase_End)],
        TurnProgressId.MainPhase_End => End(FightPhase.Main, FightUtil.IsFirstFighterAndFirstTurn(Fight) ? FightPhase.End : FightPhase.Battle),

        TurnProgressId.BattlePhase_Start => Announce(FightPhase.Battle, TurnProgressId.StartStep_Check1),
        TurnProgressId.StartStep_Check1 => Check(TurnProgressId.BattlePhase_Playable),
        TurnProgressId.BattlePhase_Playable => [Go(ChooseAttack() ? TurnProgressId.Battle_Start : TurnProgressId.BattlePhase_End)],
        TurnProgressId.BattlePhase_End => End(FightPhase.Battle, FightPhase.End),

        TurnProgressId.EndPhase_Start => Announce(FightPhase.End, TurnProgressId.EndPhase_Main),
        TurnProgressId.EndPhase_Main => [new CommandDoEndPhase(Me.PreemptiveId), Go(TurnProgressId.EndPhase_Check1)],
        TurnProgressId.EndPhase_Check1 => Check(TurnProgressId.EndPhase_Check2),
        TurnProgressId.EndPhase_Check2 => Check(TurnProgressId.EndPhase_Finalize),
        TurnProgressId.EndPhase_Finalize => [new CommandFinalizeEndPhase(Me.PreemptiveId), Go(TurnProgressId.EndPhase_End)],
        TurnProgressId.EndPhase_End => End(FightPhase.End, FightPhase.Loop),
        _ => Battle(at),
    };

    private ICommand?[] HandOver() =>
        Fight.JudgeMorning() is { } judgement
            ? [judgement]
            : [new CommandPhaseLoop(Me.PreemptiveId), Go(TurnProgressId.StandPhase_Start), new CommandEndOfPhase(FightPhase.Loop, FightPhase.Stand)];

    private CommandStand? StandAll()
    {
        var ids = Ids(Me.FieldUnits, unit => unit.IsStandable);
        return ids.Length > 0 ? new CommandStand(ids, CommandStand.StandReason.Phase, 0) : null;
    }

    private static int[] Ids(IEnumerable<UnitContext?> units, Func<UnitContext, bool> which) =>
        [.. units.OfType<UnitContext>().Where(unit => UnitContext.IsValid(unit) && which(unit)).Select(unit => unit.UniqueId)];
}
