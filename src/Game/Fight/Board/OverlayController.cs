namespace Client.Scenes.Fight;

/// <summary>Asks for a screen over the board; an empty request closes what is open.</summary>
public readonly record struct OverlayRequest(SceneLayerBase? Layer, PlayerContext? Player, OverlayId Id)
{
    public bool IsValid => Layer != null && Player != null;

    public void Initialize(ModelFight model)
    {
        if (IsValid) Layer!.Initialize([model, Player, Id]);
    }
}

/// <summary>
/// The screens over the board open one at a time. Whoever wants another one asks for it: the open one sees that, closes itself, and makes room.
/// It tells that it has closed by its exit code: 1 = the next may come, 2 = none may.
/// </summary>
public sealed class OverlayController : TaskNode
{
    private const int Closed = 1, ClosedForAll = 2;

    /// <summary>The open one, and at most one that waits.</summary>
    private readonly List<OverlayRequest> _requests = [];

    public ModelFight? Model;

    public SceneLayerBase? CurrentLayer => _requests.Count > 0 ? _requests[0].Layer : null;
    /// <summary>Another one waits: the open screen closes itself.</summary>
    public bool Requested => _requests.Count > 1;

    /// <summary>The screen is open, or will be.</summary>
    public bool Holds(SceneLayerBase layer) => _requests.Exists(request => request.Layer == layer);

    public static ZoneId OverlayIdToZoneId(OverlayId id) => id is >= OverlayId.Library and <= OverlayId.Lock ? (ZoneId)(int)id : ZoneId.None;

    /// <summary>Asking for what is open closes it. Of those that wait the newest stays.</summary>
    public void Enqueue(OverlayRequest request)
    {
        while (_requests.Count > 0 && !_requests[0].IsValid) _requests.RemoveAt(0);
        var isOpen = _requests.Count > 0 && request == _requests[0];
        switch (_requests.Count)
        {
            case 0:
                _requests.Add(request);
                request.Initialize(Model!);
                break;
            case 1:
                _requests.Add(isOpen ? default : request);
                break;
            default:
                if (!isOpen) _requests[1] = request;
                break;
        }
    }

    /// <summary>Answers the one that comes up.</summary>
    public OverlayRequest Dequeue()
    {
        if (_requests.Count > 0) _requests.RemoveAt(0);
        return _requests.FirstOrDefault();
    }

    public void Clear() => _requests.Clear();

    public override void OnEnter()
    {
        Fsm.Init(SqStateIdle);
        Fsm.Push(SqStateStart);
    }

    public override void OnLeave() => Fsm.Term();

    public override int OnUpdate(float dt)
    {
        if (Model != null) Fsm.Tick();
        return 0;
    }

    /// <summary>The tick in which it joins does nothing yet.</summary>
    private static StateStackResult SqStateStart(StateStack s)
    {
        if (s.Phase == 9) s.Pull();
        else s.Phase = 9;
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        var open = CurrentLayer;
        if (open == null || open.ExitCode is not (Closed or ClosedForAll)) return StateStackResult.Yield;
        if (open.ExitCode == ClosedForAll)
        {
            open.Reset();
            Clear();
            return StateStackResult.Yield;
        }

        var next = Dequeue();
        next.Initialize(Model!);
        // One that opens again for another zone is begun anew, not put away.
        if (next.Layer != open) open.Reset();
        return StateStackResult.Yield;
    }
}
