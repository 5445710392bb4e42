namespace Plinth.Media.Middleware;

/// <summary>What a request for music says about the transition.</summary>
public interface IMusicRequest
{
    CueingType CueingType { get; }
    /// <summary>Seconds of each fade.</summary>
    float Duration { get; }
    bool IsSame(IMusicRequest other);
}

/// <summary>Two players that take turns, so that music can cross-fade.</summary>
public interface IMusicDeck<in TRequest>
{
    /// <summary>Stops what the player plays and begins the request. False if it can't, for instance for a request to stop.</summary>
    bool Begin(int player, TRequest request);
    void End(int player);
    void SetVolume(int player, float volume);
}

/// <summary>
/// Carries out requests for music. The first entry is playing, a second one waits; the newest request replaces the one that waits.
/// The move volume weighs the present player against the other one.
/// </summary>
public sealed class MusicMachine<TRequest>(IMusicDeck<TRequest> deck) where TRequest : class, IMusicRequest
{
    private float _baseVolume = 1, _moveVolume = 1;

    public List<TRequest> Requests { get; } = [];
    public StateStack Fsm { get; } = new(4);
    /// <summary>The present player, 0 or 1.</summary>
    public int Current { get; private set; }
    public int Other => Current ^ 1;

    public float BaseVolume { get => _baseVolume; set => Weigh(_baseVolume = Math.Clamp(value, 0, 1), _moveVolume); }
    public float MoveVolume { get => _moveVolume; set => Weigh(_baseVolume, _moveVolume = Math.Clamp(value, 0, 1)); }

    public void Request(TRequest request)
    {
        if (Requests.Count == 1 && Requests[0].IsSame(request)) return;
        if (Requests.Count > 1) Requests.RemoveAt(Requests.Count - 1);
        Requests.Add(request);
    }

    /// <summary>Silence at once. What comes next fades in.</summary>
    public void Abort()
    {
        Requests.Clear();
        deck.End(Current);
        deck.End(Other);
        (BaseVolume, MoveVolume) = (1, 0);
        Fsm.Init(SqStateStopped);
    }

    private void Weigh(float all, float move)
    {
        deck.SetVolume(Current, all * move);
        deck.SetVolume(Other, all * (1 - move));
    }

    private TRequest TakeNewest()
    {
        Requests.RemoveRange(0, Requests.Count - 1);
        return Requests[0];
    }

    private StateStackResult SqStateStopped(StateStack s)
    {
        if (Requests.Count == 0) return StateStackResult.Yield;
        var request = TakeNewest();
        if (request.Duration == 0) MoveVolume = 1;
        if (!deck.Begin(Current, request))
        {
            Requests.Clear();
            return StateStackResult.Yield;
        }

        s.Swap(SqStatePlaying);
        if (request.Duration != 0) PushFade(s, 0, request.Duration);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStatePlaying(StateStack s)
    {
        if (Requests.Count < 2) return StateStackResult.Yield;
        var request = TakeNewest();
        if (request.CueingType == CueingType.Plain)
        {
            deck.Begin(Current, request);
            return StateStackResult.Continue;
        }

        s.Swap(request.CueingType == CueingType.Ridge ? SqStateRidge : SqStateFadeOut);
        s.Extra = request;
        return StateStackResult.Continue;
    }

    /// <summary>Gorge and Cliff differ in how the new music begins.</summary>
    private StateStackResult SqStateFadeOut(StateStack s)
    {
        var request = (TRequest)s.Extra!;
        if (s.Phase == 0)
        {
            s.Phase = 1;
            PushFade(s, 1, -request.Duration);
            return StateStackResult.Yield;
        }

        var begun = deck.Begin(Current, request);
        s.Swap(begun ? SqStatePlaying : SqStateStopped);
        if (!begun) return StateStackResult.Yield;
        if (request.CueingType == CueingType.Cliff) MoveVolume = 1;
        else PushFade(s, 0, request.Duration);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateRidge(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            var request = (TRequest)s.Extra!;
            Current = Other;
            s.Check = deck.Begin(Current, request);
            PushFade(s, 0, request.Duration);
            return StateStackResult.Yield;
        }

        deck.End(Other);
        s.Swap(s.Check ? SqStatePlaying : SqStateStopped);
        return StateStackResult.Yield;
    }

    /// <summary>Negative seconds lead down. The start value counts at once, or a rise from silence would begin with a knock.</summary>
    private void PushFade(StateStack s, float from, float seconds)
    {
        s.Push(SqStateMoveVolume);
        (s.Range, s.Delta) = (from, seconds);
        if (seconds != 0) MoveVolume = from;
    }

    private StateStackResult SqStateMoveVolume(StateStack s)
    {
        if (s.Delta == 0)
        {
            s.Pull();
            return StateStackResult.Continue;
        }

        s.Timer += Director.RealTime;
        MoveVolume = s.Range + s.Timer / s.Delta;
        if (s.Timer >= MathF.Abs(s.Delta)) s.Pull();
        return StateStackResult.Yield;
    }
}
