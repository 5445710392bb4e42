namespace Client.Scenes.Fight;

/// <summary>The queue of motions. There is only one of each kind: adding it again before it has run sets it up afresh.</summary>
public sealed partial class CardNodes
{
    private readonly Dictionary<Type, CardTweener> _kinds = [];
    private readonly List<CardTweener> _tweeners = [];
    private int _tweenIndex;

    public bool TweenFinished => _tweenIndex >= _tweeners.Count;

    /// <summary>The card's own speed, on top of the fight's.</summary>
    public float LocalTimeScale { get; set; } = 1;
    public float TimeScale { get => LocalTimeScale * (Player?.TimeScale ?? 1); set => LocalTimeScale = value / (Player?.TimeScale ?? 1); }

    public T AddTweener<T>() where T : CardTweener, new()
    {
        if (!_kinds.TryGetValue(typeof(T), out var tweener)) _kinds[typeof(T)] = tweener = IsDrawn ? Object.Add<T>() : new T();
        tweener.Setup(Unit);
        _tweeners.Add(tweener);
        return (T)tweener;
    }

    public void StopAllTweeners()
    {
        foreach (var tweener in _tweeners) tweener.Reset();
        _tweeners.Clear();
        _tweenIndex = 0;
    }

    public override int OnUpdate(float dt)
    {
        if (IsDrawn) Fsm.Tick();
        if (!TweenFinished)
        {
            var tweener = _tweeners[_tweenIndex];
            tweener.Tick(dt * TimeScale);
            if (tweener.Done && !TweenFinished) _tweenIndex++;
        }
        else if (_tweeners.Count > 0)
        {
            _tweeners.Clear();
            _tweenIndex = 0;
        }

        SetSortingOrder(Revealed && Is2DUI ? OverTime : Dragging || Selected && ContainsHands ? OverButtons : 0);
        return 0;
    }
}
