using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// One motion of a card; it is over when it is disabled. Waits take the frame's time, motions the card's own, which runs faster in a fast fight.
/// On a card without a picture each ends on its second tick, so that no caller can rely on it being over at once.
/// </summary>
public abstract partial class CardTweener : Component
{
    private readonly StateStack _fsm = new();

    protected CardTweener() => Enabled = false;

    public UnitContext? Unit { get; private set; }
    /// <summary>Seconds before it begins, and its length.</summary>
    public float Delay, Duration;
    public bool Done => !Enabled;

    /// <summary>The current tick's time.</summary>
    protected float Dt { get; private set; }
    protected CardNodes Card { get; private set; } = null!;
    protected PlayerContext Owner => Unit!.Player!;
    /// <summary>1 on the local player's side, -1 on the opponent's: they mirror each other.</summary>
    protected int Side => Owner.IsOwner ? 1 : -1;
    /// <summary>
    /// At fivefold speed, cards don't turn over in sight, but come face up: white backs and bright pictures in turn would flash, which is dangerous for
    /// people with photosensitive epilepsy.
    /// </summary>
    protected bool IsHurried => Card.TimeScale > FightDefines.AutoMultiplierDefault;

    /// <summary>Without a unit it only resets the motion. Callers set their own values after this.</summary>
    public virtual void Setup(UnitContext? unit)
    {
        (Unit, Delay, Duration) = (unit, 0, 0);
        _fsm.Init();
        if (unit == null) return;
        Card = Object?.Get<CardNodes>()!;
        _fsm.Init(Card == null ? CoNothing() : CoPlay());
        Enabled = true;
    }

    public virtual void Reset()
    {
        Enabled = false;
        Setup(null);
    }

    /// <summary>A negative time means the frame's.</summary>
    public virtual void Tick(float dt)
    {
        if (ShowsCard && Unit != null) Owner.Model?.MakeRoomForCard();
        Dt = dt >= 0 ? dt : Director.DeltaTime;
        _fsm.Tick();
    }

    /// <summary>Players have to see the card, so nothing may be written across its way.</summary>
    protected virtual bool ShowsCard => false;

    /// <summary>What it does after the delay.</summary>
    protected abstract IEnumerator Move();

    /// <summary>What must be known or done before the delay.</summary>
    protected virtual void Begin() { }

    /// <summary>Passes on values from 0 to 1 over this many seconds of the card's time; the next step follows one tick after 1.</summary>
    protected IEnumerator Phase(float seconds, Action<float> show)
    {
        for (var t = 0f; t < 1;)
        {
            t = seconds > 0 ? Math.Clamp(t + Dt / seconds, 0, 1) : 1;
            show(t);
            yield return null;
        }
    }

    /// <summary>Seconds of the frame's time.</summary>
    protected static IEnumerator Pause(float seconds) => SharedCoroutines.WaitForSeconds(seconds);
    protected static void Sound(string cue) => SoundManager.PlayFight(cue);

    private IEnumerator CoPlay()
    {
        Begin();
        yield return Pause(Delay);
        yield return Move();
        Enabled = false;
    }

    private IEnumerator CoNothing()
    {
        yield return null;
        Enabled = false;
    }
}
