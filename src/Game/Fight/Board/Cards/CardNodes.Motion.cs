namespace Client.Scenes.Fight;

/// <summary>The queue of motions. There is one of each kind: adding it again before it has run sets that one anew.</summary>
public sealed partial class CardNodes
{
    private readonly Dictionary<Type, CardTweener> _kinds = [];
    private readonly List<CardTweener> _tweeners = [];
    private int _tweenIndex;

    public bool TweenFinished => _tweenIndex >= _tweeners.Count;

    public T AddTweener<T>() where T : CardTweener, new()
    {
        if (!_kinds.TryGetValue(typeof(T), out var tweener)) _kinds[typeof(T)] = tweener = new T();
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
        if (TweenFinished)
        {
            _tweeners.Clear();
            _tweenIndex = 0;
            return 0;
        }

        var tweener = _tweeners[_tweenIndex];
        tweener.Tick(dt * TimeScale);
        if (tweener.Done) _tweenIndex++;
        return 0;
    }
}
