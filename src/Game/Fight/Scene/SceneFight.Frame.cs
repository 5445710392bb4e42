namespace Client.Scenes.Fight;

/// <summary>One frame. Its order is fixed: each step relies on those before it.</summary>
public sealed partial class SceneFight
{
    public override void Tick()
    {
        var (model, root) = (Model!, Model!.RootTask!);
        model.OnEnterFrame();
        root.OnEnterFrame();
        try
        {
            Act(model, root);
        }
        finally
        {
            // Even after an exception: a tap must not be handled twice.
            UpdateGesture();
            model.ResetMenuButtonId();
        }

        root.OnLeaveFrame();
        model.OnLeaveFrame();
    }

    private void Act(ModelFight model, TaskNode root)
    {
        model.ResetFieldButtonActive();
        if (IsRunningAdditionalDisplay) model.AdditionalDisplayLayer!.Tick();
        CaptureGesture();
        UpdateCamera();
        if (!UpdateJudgement(MainState))
        {
            CloseDecisionDrawerButtons();
            UpdateTimer();
            WarnOfLastTimeOut();
            UpdateMenuButton();
            UpdateDebug();
        }
        model.FocusedLayer?.Tick();
        if (model.TickEnabled)
        {
            base.Tick();
            RunOn(MainState);
            ReadAhead();
        }

        root.Tick(Director.DeltaTime);
        UpdateShippingNo();
    }

    /// <summary>Time in the background counts against the turn player, unless the computer has the turn.</summary>
    protected override void OnPause(bool paused)
    {
        var player = Context.TurnPlayer;
        if (!Context.TimeLimitRequired) return;
        if (paused)
        {
            player.SetBackgroundTime(player.RestTime, player.PauseTimerOnBackground ? 0 : (float)Clock.SinceStart);
            return;
        }
        var away = player.BackgroundSinceTime > 0 ? (float)Clock.SinceStart - player.BackgroundSinceTime : 0;
        player.SetRestTime(player.BackgroundPauseTime - away);
    }
}
