namespace Client.Scenes.Fight;

/// <summary>Shows that the opponent is choosing. It doesn't appear for quick choices.</summary>
public sealed class UIThinkingNode : FightWidget
{
    private const string Thinking = "考え中";
    private const float LookSeconds = 0.5f, DelaySeconds = 0.8f, ShowSeconds = 0.5f, HideSeconds = 0.12f;

    [Scene] public Label? Label;
    [Scene] public Group? CanvasGroup;

    public bool RequestShowing { get; private set; }

    public bool ShouldShow => Model != null && Context != null && Context.TurnPlayer.Index == 1 && !Context.IsTutorialFight
        && !Model.IsDisconnectedOthers && !Model.DisconnectedFromRooms && Context.CommandManager?.IsEmpty == true && IsOpponentChoosing(Context);

    private static bool IsOpponentChoosing(FightContext fight) => fight.IsAbilityChoice
        || fight.CheckProgress == CheckProgressId.AutoAbility_Invoke_TpNAuto && !fight.InInvokeAbility
        || fight.TurnProgress is TurnProgressId.DriveStep_SelectStand or TurnProgressId.DriveStep_SelectPowerPlus;

    protected override StateStackDelegate First => SqStateIdle;

    private float Alpha { get => CanvasGroup?.Alpha ?? 0; set { if (CanvasGroup != null) CanvasGroup.Alpha = value; } }

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        if (model != null) Alpha = 0;
        if (Context != null) Say(Label, GameData.GetFixedText(Thinking));
    }

    public override void OnEnter() => Fsm.Init(SqStateIdle);

    private StateStackResult SqStateIdle(StateStack s)
    {
        s.Timer += Director.DeltaTime;
        if (s.Timer < LookSeconds) return StateStackResult.Yield;
        s.Timer = 0;
        if (RequestShowing != ShouldShow) s.Push(ShouldShow ? CoShow() : CoHide());
        return StateStackResult.Yield;
    }

    private IEnumerator CoShow()
    {
        RequestShowing = true;
        var from = Alpha;
        for (var time = 0f; time < DelaySeconds + ShowSeconds; time += Director.DeltaTime)
        {
            Alpha = CardTweener.Ease1(Ease.InCirc, from, 1, Math.Max(0, time - DelaySeconds) / ShowSeconds);
            yield return null;
            if (ShouldShow) continue;
            yield return CoHide();
            yield break;
        }

        Alpha = 1;
    }

    private IEnumerator CoHide()
    {
        RequestShowing = false;
        var from = Alpha;
        for (var time = 0f; time < HideSeconds; time += Director.DeltaTime)
        {
            Alpha = CardTweener.Ease1(Ease.InCirc, from, 0, time / HideSeconds);
            yield return null;
        }

        Alpha = 0;
    }
}
