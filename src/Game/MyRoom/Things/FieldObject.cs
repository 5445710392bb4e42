namespace Client.Scenes.Menus;

/// <summary>
/// Something in the room. It knows its cells and stands on them; what swings and hops is only its model (<see cref="PieceMotion"/>).
/// When moved, it keeps its old cells until <see cref="Decide"/>; <see cref="Return"/> takes it back. One file per subject: Cells, Plane.
/// </summary>
public abstract partial class FieldObject : Component
{
    protected ModelMyRoom Model { get; private set; } = null!;
    protected PieceMotion Motion { get; private set; } = new(null);
    private static readonly float[] Halves = [-0.5f, 0.5f];

    private FieldObjectData _data = new();
    private SceneObject? _object;
    private Shape? _collider;
    private Vector3 _colliderBaseScale = Vector3.One, _colliderBaseMiddle;
    private Solid[] _solids = [];
    private int[] _orders = [];

    public FieldObjectData Data => _data;
    public new virtual long Id => _data.Id;
    public FieldObjectType Type => _data.Type;
    public Block Size => _data.Size;
    public PlacementType PlacementType => _data.PlacementType;
    public Shape? Collider => _collider;
    /// <summary>The thing came with this edit, and no copy has been taken out of the warehouse for it yet.</summary>
    public bool IsNewBuild { get; protected set; }
    /// <summary>The thing's place in the drawing order: rugs lie below what stands.</summary>
    protected virtual int Order => RoomOrders.Things;
    /// <summary>How far the thing's uppermost point is above its middle.</summary>
    public float Height => _collider == null ? 1 : _colliderBaseMiddle.Y + _colliderBaseScale.Y / 2;

    /// <summary>The eight corners of the box round the thing, in their present places.</summary>
    public IEnumerable<Vector3> Corners =>
        from x in Halves
        from y in Halves
        from z in Halves
        select _collider == null ? Transform.Position : _collider.Transform.ToWorld(_colliderBaseMiddle + _colliderBaseScale * new Vector3(x, y, z));

    public virtual void Initialize(ModelMyRoom model, FieldObjectData data)
    {
        (Model, _data, IsNewBuild) = (model, new(data), true);
        Transform.Position = Vector3.Zero;
        _object = data.AssetBundleName == "" ? null : model.InstantiatePrefab(data.AssetBundleName);
        // A damaged or missing file mustn't cost a player the whole layout: a parcel of the thing's size stands in.
        if (_object == null && data.AssetBundleName != "") _object = RoomParcel.Make(data);
        if (_object != null)
        {
            GameHelper.SetParentAndResetSRT(_object.Transform, Transform);
            _object.Active = true;
        }

        Motion = new(_object?.Transform.FirstOrDefault(t => t.Name == "model3droot"));
        _solids = [.. Object.All<Solid>(Reach.Below)];
        _orders = [.. _solids.Select(s => s.SortingOrder)];
        _collider = Object.All<Shape>(Reach.Below).FirstOrDefault();
        if (_collider != null) (_colliderBaseScale, _colliderBaseMiddle) = (_collider.Size, _collider.Middle);
        Emphasize(false);
        InitializePlacement();
    }

    private void InitializePlacement()
    {
        (EnablePlacement, PrevDirection, _prevPlacementIds) = (true, Direction.Max, null);
        SetPlacement(_data);
    }

    /// <summary>The thing goes back into the pool without its model.</summary>
    public virtual void Clear()
    {
        ClearPlacementPanel();
        // A figure's shadow stays with it in the pool, and has to start from its own order next time.
        for (var i = 0; i < _solids.Length; i++) _solids[i].SortingOrder = _orders[i];
        World.DestroyNow(_object);
        _object = null;
    }

    /// <summary>Shows that the thing is in the hand: it shines, is drawn in front of others of its kind and is easier to catch.</summary>
    public virtual void Emphasize(bool set)
    {
        UpdateColliderScale(set);
        for (var i = 0; i < _solids.Length; i++)
        {
            _solids[i].SortingOrder = Order + _orders[i] + (set ? 1 : 0);
            _solids[i].Bright = set ? 0.2f : 0;
        }
    }

    private void UpdateColliderScale(bool scaleUp)
    {
        if (_collider != null) _collider.Size = _colliderBaseScale * (scaleUp ? PlacementInfo.SelectedColliderScale : PlacementInfo.PlacedColliderScale);
    }

    /// <summary>A finger took the thing.</summary>
    public virtual void Select(FieldObjectData? data = null)
    {
        EnablePlacement = true;
        Motion.Lift = PieceMotion.Held;
    }

    public virtual void Decide()
    {
        Keep();
        IsNewBuild = false;
        Settle();
        Motion.Land();
    }

    /// <summary>The thing glides back to where it stood.</summary>
    public virtual void Return()
    {
        var before = Transform.Position;
        SetRotateFromDirection(PrevDirection);
        _placementIds = [.. _prevPlacementIds ?? _placementIds];
        Settle();
        Motion.Glide(before - Transform.Position);
    }

    /// <summary>Puts the thing to rest, as nobody holds it any more.</summary>
    private void Settle()
    {
        MoveTo(PositionFromRootPlacementId);
        Motion.Lift = 0;
        ClearPlacementPanel();
    }

    protected void MoveTo(Vector3 place) => Transform.Position = place;

    /// <summary>A button turns the thing.</summary>
    public virtual void UpdateDirection() { }

    /// <summary>A finger pulls the thing to a place on floor or wall.</summary>
    public virtual void UpdatePlacementBlock(in SurfaceHit hit) { }

    public virtual void UpdateBehavior() => Motion.Update(Clock.Delta, Transform.Rotation);

    /// <summary>The thing doesn't fit here.</summary>
    public void Refuse() => Motion.Refuse();

    /// <summary>The thing unfolds from the floor, a little later than others.</summary>
    public void Unfold(float delay) => Motion.Unfold(delay);

    /// <summary>What a layout has to know about the thing.</summary>
    public virtual IEnumerable<FieldObjectData> MakeData() =>
        [new(_data) { RootBlock = PlacementInfo.PlacementIdToBlock(RootPlacementId), Direction = Direction }];
}

/// <summary>The drawing order of things in a room, above floor and walls. A selected one is one above its own kind.</summary>
public static class RoomOrders
{
    public const int Rugs = 20, Things = 40;
}
