namespace Client.Scenes.Fight;

public enum StatusVFXType
{
    None = -1, Restraint = 0, Paralyze = 1, MAX = 2,
}

/// <summary>Shows what is holding back the unit on a circle. Two reasons take turns.</summary>
public sealed class StatusVFXController : TaskNode, IModelReceptor<ModelFight>
{
    public const int VFXMax = (int)StatusVFXType.MAX;
    private static readonly string[] Names = ["restraint", "paralyze"];

    private readonly bool[] _visibleTypes = new bool[VFXMax];
    private readonly VFXUnitStatusObject?[] _statusVFXs = new VFXUnitStatusObject?[VFXMax];
    private ModelFight? _model;

    public StatusVFXType RequestingType { get; private set; } = StatusVFXType.None;
    public bool IsLooping { get; private set; }
    public CardNodes? Card { get; private set; }
    public UnitContext? Unit => Card?.Unit;

    public static string ToAssetName(StatusVFXType type) => Names[(int)type];
    public static string ToAssetBundleName(StatusVFXType type) => "vfx/others/" + ToAssetName(type);

    public void SetModel(ModelFight? model) => _model = model;

    public void SetCard(CardNodes? card)
    {
        // Effects on the old card must not wait there for their turn.
        if (card != Card) EndAll();
        Card = card;
        UpdateVisibleStatusVFXs();
    }

    public override int OnUpdate(float dt)
    {
        UpdateVisibleStatusVFXs();
        return 0;
    }

    public void UpdateVisibleStatusVFXs()
    {
        if (_model == null) return;
        _visibleTypes[(int)StatusVFXType.Restraint] = Unit is { IsTurnUnit: true, RestraintEnabled: true }
            && CanShow && Vector3.DistanceSquared(Transform.Position, Card!.Transform.Position) <= 1;
        _visibleTypes[(int)StatusVFXType.Paralyze] = Unit is { Paralyzed: true } && CanShow;

        var (shown, wasLooping) = (RequestingType, IsLooping);
        var count = _visibleTypes.AsSpan().Count(true);
        (RequestingType, IsLooping) = (GetShouldRequestType(shown, count), count == 1);
        if (RequestingType == StatusVFXType.None)
        {
            if (shown != StatusVFXType.None) EndAll();
        }
        else if (RequestingType != shown || IsLooping != wasLooping)
        {
            SetupOrCreateVFX(RequestingType);
        }
    }

    private bool CanShow => UnitContext.IsValid(Unit) && Card != null && Card.IsDrawn && Card.Is3DUI;

    /// <summary>While two are due, each plays to its end.</summary>
    private StatusVFXType GetShouldRequestType(StatusVFXType shown, int count)
    {
        var first = (StatusVFXType)Array.IndexOf(_visibleTypes, true);
        if (first == StatusVFXType.None || shown == StatusVFXType.None || count == 1) return first;
        var effect = _statusVFXs[(int)shown];
        if (effect == null || effect.IsLooping || effect.IsPlaying) return shown;
        var next = Array.IndexOf(_visibleTypes, true, (int)shown + 1);
        return next < 0 ? first : (StatusVFXType)next;
    }

    private void SetupOrCreateVFX(StatusVFXType type)
    {
        for (var i = 0; i < VFXMax; i++)
        {
            if (i == (int)type) continue;
            if (!_visibleTypes[i]) End(i);
            else Hide(_statusVFXs[i]);
        }

        var effect = _statusVFXs[(int)type];
        if (effect == null) effect = _statusVFXs[(int)type] = VFXHelper.NewVFX<VFXUnitStatusObject>(_model!, ToAssetName(type));
        if (effect == null) return;
        if (IsLooping) effect.RequestPlayLoop();
        else effect.RequestPlaySingle();
        effect.Setup(_model!, Card!);
        GameHelper.SetActive(effect, true);
    }

    private void EndAll()
    {
        for (var i = 0; i < VFXMax; i++) End(i);
        (RequestingType, IsLooping) = (StatusVFXType.None, false);
    }

    private void End(int type)
    {
        var effect = _statusVFXs[type];
        _statusVFXs[type] = null;
        Hide(effect);
        // The fight's end ends them by itself.
        if (effect?.Model != null) effect.End();
    }

    private static void Hide(VFXUnitStatusObject? effect)
    {
        if (effect == null) return;
        effect.Stop();
        GameHelper.SetActive(effect, false);
    }
}
