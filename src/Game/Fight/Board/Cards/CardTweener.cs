namespace Client.Scenes.Fight;

/// <summary>A motion of a card. Until motions are drawn, each ends on its second tick: long enough that nobody may rely on it being over at once.</summary>
public abstract class CardTweener : Component
{
    private int _ticksLeft;

    public UnitContext? Unit { get; private set; }
    /// <summary>Seconds before it begins, and its length.</summary>
    public float Delay, Duration;
    public bool Done => _ticksLeft <= 0;

    public virtual void Setup(UnitContext? unit)
    {
        Unit = unit;
        (Delay, Duration) = (0, 0);
        _ticksLeft = unit == null ? 0 : 2;
    }

    public virtual void Reset() => Setup(null);
    public virtual void Tick(float dt) => _ticksLeft--;
}
