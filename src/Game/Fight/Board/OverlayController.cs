namespace Client.Scenes.Fight;

/// <summary>A request for a screen over the board; an empty one closes the open screen.</summary>
public readonly record struct OverlayRequest(SceneLayerBase? Layer, PlayerContext? Player, OverlayId Id)
{
    public bool IsValid => Layer != null && Player != null;

    public void Initialize(ModelFight model)
    {
        if (IsValid) Layer!.Initialize([model, Player, Id]);
    }
}

/// <summary>
/// Only one screen over the board is open at a time. If another is requested, the open one notices, closes itself and makes room.
/// Its exit code shows that it has closed: 1 = the next may open, 2 = none may.
/// </summary>
public sealed class OverlayController : TaskNode
{
    private const int Closed = 1, ClosedForAll = 2;

    /// <summary>The open one, and at most one that is waiting.</summary>
    private readonly List<OverlayRequest> _requests = [];

    public ModelFight? Model;

    public SceneLayerBase? CurrentLayer => _requests.Count > 0 ? _requests[0].Layer : null;
    /// <summary>Another one is waiting, so the open screen closes itself.</summary>
    public bool Requested => _requests.Count > 1;

    /// <summary>The screen is open, or will be.</summary>
    public bool Holds(SceneLayerBase layer) => _requests.Exists(request => request.Layer == layer);

    public static ZoneId OverlayIdToZoneId(OverlayId id) => id is >= OverlayId.Library and <= OverlayId.Lock ? (ZoneId)(int)id : ZoneId.None;

    /// <summary>Requesting the open screen closes it. Only the newest request keeps waiting.</summary>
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

    /// <summary>Returns the request that is now first.</summary>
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

    /// <summary>Does nothing yet in the tick in which it joins.</summary>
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
        // A screen that opens again for another zone has just been initialized, and must not be reset.
        if (next.Layer != open) open.Reset();
        return StateStackResult.Yield;
    }
}
