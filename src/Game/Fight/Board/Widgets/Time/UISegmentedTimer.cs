namespace Client.Scenes.Fight;

/// <summary>
/// The thinking time of the player who has to decide, in equal segments. Each breaks when the time falls below it. The bar is rebuilt for every turn.
/// </summary>
public sealed class UISegmentedTimer : FightWidget
{
    private const float BuildSeconds = 0.15f, HideSeconds = 2;
    private const int None = -1;

    /// <summary>The frame, then the segments.</summary>
    [Scene] public Transform[] Segments = [];
    /// <summary>The segments' own tree.</summary>
    [Scene] public TaskManager? CellManager;
    /// <summary>From no time to a whole segment.</summary>
    [Scene] public Color[] Gradient = [];

    private bool _willReset, _willExtend;

    /// <summary>What the bar was built for.</summary>
    public int LastTurn { get; private set; } = None;
    public int LastInitiative { get; private set; } = None;
    public float LastSeconds { get; private set; }
    /// <summary>The highest segment that is still standing.</summary>
    public int LastSegment { get; private set; } = None;

    public static float MaxSeconds => GameData.GetFightMaxSeconds();
    /// <summary>The frame counts too: the last part of each segment passes a little faster than it looks.</summary>
    public float SegmentSeconds => MaxSeconds / Math.Max(1, Segments.Length);
    public float CurrentRatio => Context == null ? 0 : Math.Clamp(Context.InitiativePlayer.RestTime / MaxSeconds, 0, 1);
    /// <summary>How many should still be standing.</summary>
    public int CurrentSegment => (int)MathF.Ceiling(CurrentRatio * Highest);
    private int Highest => Math.Max(0, Segments.Length - 1);

    public UISegmentedTimerCell? CellAt(int index) => SegmentAt(index)?.Object.Get<UISegmentedTimerCell>();
    public Transform? SegmentAt(int index) => Segments.SafeGetElementAt(index);
    public void SetSegmentActive(int index, bool active) => GameHelper.SetActive(SegmentAt(index), active);

    /// <summary>The fight has been replaced, so the bar is rebuilt.</summary>
    public void RequestReset() => _willReset = true;

    /// <summary>There is more time: broken segments may come back.</summary>
    public void RequestExtend() => _willExtend = true;

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        (LastTurn, LastInitiative, LastSegment, LastSeconds) = (None, None, None, 0);
        _willReset = _willExtend = false;
        for (var i = 0; i < Segments.Length; i++) SetSegmentActive(i, false);
        OnEnter();
    }

    /// <summary>Without a time limit nothing runs, and the bar stays hidden.</summary>
    public override void OnEnter()
    {
        for (var i = 1; i < Segments.Length; i++) CellAt(i)?.Setup(Gradient);
        if (Context?.TimeLimitRequired != true) return;
        Fsm.Init(SqStateIdle);
        Fsm.Push(CoBuild());
    }

    protected override void Follow(float dt)
    {
        CellManager?.OnEnterFrame();
        base.Follow(dt);
        UpdateCells();
        CellManager?.Tick(dt);
        CellManager?.OnLeaveFrame();
    }

    /// <summary>Only the last segment goes through all colours.</summary>
    private void UpdateCells()
    {
        var running = CurrentSegment;
        for (var i = 1; i <= running; i++)
        {
            var cell = CellAt(i);
            if (cell == null) continue;
            var left = i < running ? 1 : CurrentRatio * Highest - (running - 1);
            cell.SetGradientRatio(i == 1 ? left : 0.5f + left / 2);
            cell.SetIntervalTime(left * SegmentSeconds);
        }
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (_willReset || !Context!.StandUpFinished || (Context.TurnCount, Context.InitiativeIndex) != (LastTurn, LastInitiative))
        {
            _willReset = false;
            s.Init(SqStateIdle);
            s.Push(CoBuild());
            s.Push(CoHide());
            return StateStackResult.Continue;
        }

        // One per tick, so that each break is seen and heard.
        if (CurrentSegment < LastSegment)
        {
            CellAt(LastSegment--)?.SetMode(SegmentedTimerCellMode.Break);
            CellAt(LastSegment)?.SetMode(SegmentedTimerCellMode.Idle);
        }
        else if (_willExtend)
        {
            Extend();
        }

        return StateStackResult.Yield;
    }

    private void Extend()
    {
        _willExtend = false;
        while (LastSegment < CurrentSegment)
        {
            CellAt(LastSegment++)?.SetMode(SegmentedTimerCellMode.Idle);
            CellAt(LastSegment)?.SetMode(SegmentedTimerCellMode.Enter);
            SetSegmentActive(LastSegment, true);
        }
    }

    private IEnumerator CoBuild()
    {
        yield return null;
        while (!Context!.StandUpFinished) yield return null;
        // Requests from now on are handled after the bar is built.
        _willReset = _willExtend = false;
        // The turn may be over before its bar is complete.
        var (player, standing, turn, initiative) = (Context.InitiativePlayer, CurrentSegment, Context.TurnCount, Context.InitiativeIndex);
        for (var i = 0; i < Segments.Length; i++) SetSegmentActive(i, i == 0);
        for (var i = 1; i <= standing; i++)
        {
            CellAt(i)?.SetAndApplyMode(SegmentedTimerCellMode.Enter);
            SetSegmentActive(i, true);
            yield return SharedCoroutines.WaitForSeconds(BuildSeconds);
        }

        (LastTurn, LastInitiative, LastSeconds, LastSegment) = (turn, initiative, player.RestTime, standing);
    }

    private IEnumerator CoHide()
    {
        for (var i = 0; i < Segments.Length; i++)
        {
            if (i <= LastSegment) SetSegmentActive(i, true);
            CellAt(i)?.SetAndApplyMode(i <= LastSegment ? SegmentedTimerCellMode.Leave : SegmentedTimerCellMode.None);
        }

        yield return SharedCoroutines.WaitForSeconds(HideSeconds);
    }
}
