namespace Client.Scenes.Fight;

/// <summary>Calls back once if the opponent is missing too long in a fight without a time limit. Time in which they are present is subtracted.</summary>
public sealed class ObservableDisconnectWaitTrigger : Component
{
    private ModelFight? _model;
    private Action? _fired;
    private float _timer;
    private int _threshold = 60;

    public void DisconnectWaitAsObservable(ModelFight model, int threshold, Action fired) =>
        (_model, _threshold, _fired, _timer) = (model, threshold, fired, 0);

    protected override void OnFrame()
    {
        if (_fired == null || _model == null || !Counts(_model.Context)) return;
        _timer = Math.Clamp(_timer + (_model.IsDisconnectedOthers ? Director.DeltaTime : -Director.DeltaTime), 0, _threshold);
        if (_timer < _threshold) return;
        var fired = _fired;
        _fired = null;
        fired();
    }

    private static bool Counts(FightContext fight) => fight.IsMultiPlayer && fight.IsPlayerRole && !fight.TimeLimitRequired && !fight.Finished;
}
