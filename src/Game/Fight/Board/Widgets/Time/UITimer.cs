namespace Client.Scenes.Fight;

/// <summary>A clock that appears when little time is left.</summary>
public sealed class UITimer : FightWidget
{
    private const float FadeSeconds = 0.2f;

    /// <summary>Only for the first hand's exchange.</summary>
    [Scene] public bool IsMulliganTimer;
    [Scene] public Group? CanvasGroup;
    [Scene] public Image? Gauge;
    [Scene] public Transform? Hand;
    /// <summary>For developers: the seconds.</summary>
    [Scene] public SceneObject? Digits;
    [Scene] public Label? Value;

    /// <summary>It is shown from this many seconds on.</summary>
    public float Seconds => Context == null ? 0 : Context.StandUpFinished ? GameData.GetFightWarningSeconds(0) : GameData.GetFightMulliganSeconds();

    protected override StateStackDelegate First => SqStateHalt;

    private PlayerContext Player => Context!.InitiativePlayer;
    private bool IsDue => Player.TimerEnabled && Player.RestTime > 0 && Player.RestTime <= Seconds;

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        if (Context != null) GameHelper.SetActive(this, Context.TimeLimitRequired);
        OnEnter();
    }

    public override void OnEnter()
    {
        if (DebugHelper.IsReleaseBuild) World.Destroy(Digits);
        else GameHelper.SetActive(Digits, !DebugOptions.FormalModeEnabled);
        if (CanvasGroup != null) CanvasGroup.Alpha = 0;
        Fsm.Init(SqStateHalt);
    }

    protected override void Follow(float dt)
    {
        var left = Math.Clamp(Player.RestTime / Seconds, 0, 1);
        if (Gauge != null) Gauge.Fill = left;
        if (Hand != null) Hand.LocalAngles = Hand.LocalAngles with { Z = left * 360 };
        if (Digits != null && CanvasGroup?.Alpha > 0) Say(Value, $"{Player.RestTime:F0}");
        base.Follow(dt);
    }

    private StateStackResult SqStateHalt(StateStack s)
    {
        if (IsDue && (!IsMulliganTimer || Context!.FightPhase == FightPhase.Mulligan)) s.Swap(SqStateShow);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateShow(StateStack s) => Fade(s, 1, SqStateMain);

    private StateStackResult SqStateMain(StateStack s)
    {
        if (!IsDue) s.Swap(SqStateHide);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateHide(StateStack s) => Fade(s, 0, SqStateHalt);

    private StateStackResult Fade(StateStack s, float alpha, StateStackDelegate next)
    {
        var step = Director.DeltaTime / FadeSeconds;
        if (CanvasGroup != null) CanvasGroup.Alpha = Math.Clamp(CanvasGroup.Alpha + (alpha > 0 ? step : -step), 0, 1);
        if (CanvasGroup == null || CanvasGroup.Alpha == alpha) s.Swap(next);
        return StateStackResult.Yield;
    }
}
