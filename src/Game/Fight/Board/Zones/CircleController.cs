namespace Client.Scenes.Fight;

/// <summary>
/// One circle, the card on it and what shows its state. It reads the fight afresh each frame, so it needs no notifications.
/// Screens over the board have flat ones of their own.
/// </summary>
public sealed partial class CircleController : TaskNode, IModelReceptor<ModelFight>, ITransformSyncer
{
    /// <summary>The lead unit's card is larger than the others.</summary>
    public const float LeadScale = 1.5f;
    private const float LeadFigureScale = 1.1f;

    /// <summary>Whose: an index into the fight's players.</summary>
    [Scene] public int PlayerIndex;
    [Scene] public new CircleId Id;
    [Scene] public bool Is3D = true;
    [Scene] public Transform? Body, CircleBase, UnitFolder, UnitSlot;
    /// <summary>Where cards on this circle lie.</summary>
    [Scene] public Transform? CardSlot;
    [Scene] public Transform? CircleCursorSlot;
    [Scene] public UIUnitPower? UnitPowerUI;
    [Scene] private RawImage? _circleImage;
    [Scene] private Image? _boostIcon;
    [Scene] private Transform? _guard;
    [Scene] private StatusVFXController? _statusController;
    private ModelFight? _model;
    private FightContext? _context;
    private PlayerContext? _player;
    private bool _isSeated;
    private CircleController? _linked;

    /// <summary>Change it with <see cref="SetCard"/>.</summary>
    public CardNodes? Card { get; private set; }
    public SceneObject? CircleCursor { get; private set; }
    public bool IsTurnCircle => _player?.IsTurnFighter == true;
    public bool IsSpearhead => FightUtil.IsSpearheadCircle(Id);
    public bool IsRearguard => FightUtil.IsRearguardCircle(Id);

    private UnitContext? Unit => UnitContext.IsValid(Card?.Unit) ? Card!.Unit : null;

    public void Initialize(ModelFight? model, int playerIndex, CircleId id) => (PlayerIndex, Id) = (playerIndex, id);

    public void SetModel(ModelFight? model)
    {
        if (model != null) _model = model;
        _context = model?.Context;
        _player = _context?.Players.SafeGetElementAt(PlayerIndex);
    }

    public void SetCard(CardNodes? card)
    {
        RemoveSubstance();
        Card = card;
        _statusController?.SetCard(card);
        if (Unit != null) UnitPowerUI?.Setup(Unit, Is3D);
        OnUpdate(Dt);
    }

    /// <summary>Lays a card on this circle, resting or standing like its unit.</summary>
    public void SyncCardTransform(CardNodes card)
    {
        if (CardSlot != null && card.IsDrawn)
        {
            if (Is3D) _player?.SetCardTo3D(card);
            else _player?.SetCardTo2D(card);
            GameHelper.SetParentAndResetSRT(card.Transform, CardSlot);
        }

        card.DeformScale = 1;
        card.Tilt = card.Unit?.IsResting == true ? -90 : 0;
    }

    public void SetCircleCursor(SceneObject? cursor) => CircleCursor = cursor;

    public void SetGlowAmount(float value)
    {
        if (_circleImage == null) return;
        _circleImage.OwnMaterial["_GlowAmount"] = value;
        _circleImage.Enabled = value > 0;
    }

    public void ResetGlowAmount() => SetGlowAmount(0);

    /// <summary>Stands in for another circle. Mode 2 hides it, mode 1 only the unit on it.</summary>
    public void Link(CircleController? other, int mode)
    {
        Unlink();
        if (other == null) return;
        if (mode is 1 or 2) GameHelper.SetActive(other.Body, mode == 1);
        if (mode == 1) GameHelper.SetActive(other.UnitFolder, false);
        _linked = other;
    }

    public void Unlink()
    {
        GameHelper.SetActive(_linked?.Body, true);
        GameHelper.SetActive(_linked?.UnitFolder, true);
        _linked = null;
    }

    public override void OnEnter()
    {
        if (_statusController != null) Append(_statusController);
    }

    public override int OnUpdate(float dt)
    {
        if (_context == null || _player == null || Object == null || !Seat()) return 0;
        UpdateSubstance();
        UpdateBoostIcon();
        UpdateGuard();
        UpdatePower();
        return 0;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CircleBase?.Object.GetOrAdd<BehaviourProxy>().SetBehaviour(this);
        ResetGlowAmount();
    }

    /// <summary>All bases are below all cards, whichever circle they belong to. The main screen may be bound later than its circles.</summary>
    private bool Seat()
    {
        if (_isSeated) return true;
        if (Is3D)
        {
            var board = _model!.MainLayerContext?.Players.SafeGetElementAt(PlayerIndex);
            if (board == null) return false;
            CircleBase?.SetParent(board.LayerOfCircles, keep: true);
            CardSlot?.SetParent(board.LayerOfCards, keep: true);
            if (CardSlot != null && IsSpearhead) CardSlot.LocalScale = new(LeadScale, LeadScale, 1);
            if (UnitSlot != null && IsSpearhead) UnitSlot.LocalScale = new(LeadFigureScale);
        }
        else if (CircleBase != null && CardSlot != null)
        {
            // The unit's badge is in front of its card.
            (CircleBase.Index, CardSlot.Index) = (0, 1);
        }

        return _isSeated = true;
    }
}
