namespace Client.Scenes.Fight;

/// <summary>
/// The banner of the phases. Its animator takes a number: 1 to 5 are the first player's phases, 6 a turn without a battle, 9 the turn's end;
/// the second player's are 20 higher. Adding 10 shows a phase at once, without the transition.
/// </summary>
public sealed class UIPhaseInfo : FightWidget
{
    private const int Other = 20, Straight = 10, Skipped = 6, TurnEnd = 9;

    [Scene] public Animator? Animator;
    public Emitter[] Particles = [];
    [Scene] public Label? Caption;
    [Scene] public Image? Ribbon;
    /// <summary>The local player's, then the opponent's.</summary>
    [Scene] public Color[] SideColors = [Color.White, Color.White];

    public int Initiative { get; private set; } = -1;
    public FightPhase FightPhase { get; private set; }
    public int PrevNo { get; private set; }
    public bool TransitionFinished { get; private set; } = true;

    protected override StateStackDelegate First => SqStateMain;

    public void Reset()
    {
        (PrevNo, Initiative, FightPhase, TransitionFinished) = (0, -1, FightPhase.None, true);
        Fsm.Init(SqStateMain);
    }

    [SceneCall] public void OnTransitionFinished() => TransitionFinished = true;

    /// <summary>0 none, 1 the first, 2 the second.</summary>
    [SceneCall]
    public void OnParticleStatusChange(int value)
    {
        for (var i = 0; i < Particles.Length; i++)
            if (value == i + 1) Particles[i]?.Play();
            else if (value == 0) Particles[i]?.Clear();
            else Particles[i]?.Stop();
    }

    public override void OnEnter()
    {
        OnParticleStatusChange(0);
        Fsm.Init(SqStateMain);
    }

    private StateStackResult SqStateMain(StateStack s)
    {
        if (Object.Active && Context!.StandUpFinished && TransitionFinished) Turn(Context.FightPhase, Context.InitiativeIndex);
        return StateStackResult.Yield;
    }

    private void Turn(FightPhase phase, int initiative)
    {
        if ((phase, initiative) == (FightPhase, Initiative)) return;
        var no = NumberAfter(PrevNo, Initiative, phase, initiative);
        if (no == 0) return;
        (Initiative, FightPhase) = (initiative, phase);
        if (no == PrevNo) return;
        var straight = no % Other > Straight;
        PrevNo = straight ? no - Straight : no;
        TransitionFinished = straight || Animator == null;
        if (Animator != null)
        {
            Animator.Set("No", no);
            if (straight) Animator.Trigger("Fire");
        }

        Say(Caption, GameData.GetLocalizedText("FIGHT-PHASE-" + (PrevNo % Other == TurnEnd ? "TURN" : phase.ToString().ToUpperInvariant())));
        if (Ribbon != null) Ribbon.Color = SideColors[Context!.TurnPlayer.IsOwner ? 0 : 1];
    }

    /// <summary>The number that comes next; 0 = the banner stays as it is, and asks again.</summary>
    public static int NumberAfter(int before, int initiative, FightPhase phase, int nextInitiative)
    {
        if (before != 0 && nextInitiative != initiative) return Other * (1 - nextInitiative) + TurnEnd;
        var (step, side) = (NumberOf(phase), Other * nextInitiative);
        // The first two phases belong to the change of turns.
        if (step == 0 || step == 1 && before != 0) return 0;
        var no = side + step;
        if (no == before) return no;
        if (step == 2 && before == Other - side + TurnEnd) before = side + 1;
        if (step == 5 && before == side + 3) return side + Skipped;
        return before == 0 || no != before + 1 ? no + Straight : no;
    }

    private static int NumberOf(FightPhase phase) => phase switch
    {
        FightPhase.Stand or FightPhase.Draw => 1,
        FightPhase.Ride => 2,
        FightPhase.Main => 3,
        FightPhase.Battle => 4,
        FightPhase.End or FightPhase.Loop => 5,
        _ => 0,
    };
}
