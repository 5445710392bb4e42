namespace Client.Scenes.Menus;

/// <summary>The box itself: a floor and three walls, each part in a paper that can be changed like a piece of furniture.</summary>
public sealed class Room : FieldObject
{
    public enum Parts { Wall, Floor, Max }

    private static readonly Color Bare = new(0.5f, 0.34f, 0.36f);

    /// <summary>The parts: left, right, centre, floor.</summary>
    [Scene] private Solid[] _partsMeshes = [];
    /// <summary>What hides with the left and the right wall.</summary>
    [Scene] private SceneObject[] _edges = [];
    /// <summary>The grid of each part.</summary>
    [Scene] private Solid[] _grids = [];

    /// <summary>The paper on each part; 0 is the first one, which every room has without a choice.</summary>
    private readonly long[] _dataIds = new long[2], _prevDataIds = new long[2];
    private readonly bool[] _isPapered = new bool[2];
    private float _gridShown;
    private Parts _grid = Parts.Max;

    public override long Id => Changed is { } part ? _dataIds[part] : 0;
    /// <summary>The paper under the one being tried.</summary>
    public long PrevId => Changed is { } part ? _prevDataIds[part] : 0;
    public long WallPattern => _dataIds[(int)Parts.Wall];
    public long FloorPattern => _dataIds[(int)Parts.Floor];

    private int? Changed => _dataIds[0] != _prevDataIds[0] ? 0 : _dataIds[1] != _prevDataIds[1] ? 1 : null;

    public override void Initialize(ModelMyRoom model, FieldObjectData data)
    {
        base.Initialize(model, data);
        IsNewBuild = false;
        Paper(Parts.Wall);
        Paper(Parts.Floor);
        SetGrid(Parts.Max);
        foreach (var grid in _grids) grid.Enabled = false;
    }

    /// <summary>The room has one cell and fills them all.</summary>
    protected override void SetPlacement(FieldObjectData data) => SetPlacementIds(data.PlacementId);

    /// <summary>Shows a paper from the warehouse or the shop, until the player decides.</summary>
    public void Try(FieldObjectData pattern)
    {
        Select(pattern);
        IsNewBuild = true;
    }

    public override void Select(FieldObjectData? data = null)
    {
        if (data == null) return;
        var part = data.Type == FieldObjectType.Wall ? Parts.Wall : Parts.Floor;
        _dataIds[(int)part] = data.Id;
        Paper(part);
    }

    public override void Decide()
    {
        _dataIds.CopyTo(_prevDataIds, 0);
        IsNewBuild = false;
    }

    public override void Return()
    {
        _prevDataIds.CopyTo(_dataIds, 0);
        IsNewBuild = false;
        Paper(Parts.Wall);
        Paper(Parts.Floor);
    }

    public override void Emphasize(bool set) { }

    public override IEnumerable<FieldObjectData> MakeData() =>
        [.. base.MakeData(), new() { Id = WallPattern, Type = FieldObjectType.Wall }, new() { Id = FloorPattern, Type = FieldObjectType.Floor }];

    /// <summary>Shows the grid of a part; Max hides both.</summary>
    public void SetGrid(Parts part) => _grid = part;

    public void SetHideMesh(Direction wall)
    {
        for (var i = 0; i < _partsMeshes.Length; i++) _partsMeshes[i].Enabled = !(i == 0 && wall == Direction.Dir90) && !(i == 1 && wall == Direction.Dir270);
        for (var i = 0; i < _edges.Length; i++) _edges[i].Active = i == 0 ? wall != Direction.Dir90 : wall != Direction.Dir270;
    }

    /// <summary>The grid fades in and out.</summary>
    public override void UpdateBehavior()
    {
        const float seconds = 0.15f;
        var wanted = _grid == Parts.Max ? 0 : 1;
        if (_gridShown == wanted && _grid == Parts.Max) return;
        _gridShown = Math.Clamp(_gridShown + (wanted * 2 - 1) * Clock.Delta / seconds, 0, 1);
        for (var i = 0; i < _grids.Length; i++)
        {
            if (_grid != Parts.Max && i != (int)_grid) _grids[i].Enabled = false;
            else if (_grid != Parts.Max || _grids[i].Enabled) (_grids[i].Enabled, _grids[i].Color) = (_gridShown > 0, Color.White.WithAlpha(_gridShown));
        }
    }

    /// <summary>Papers a part. Without the paper's file it stays as it is: at first that is bare card.</summary>
    private void Paper(Parts part)
    {
        var id = _dataIds[(int)part] is not 0 and var own ? own : part == Parts.Wall ? FieldObjectFactory.DefaultWall : FieldObjectFactory.DefaultFloor;
        var found = Model.MaterialPool.TryGetValue(FieldObjectFactory.GetAssetBundleName(id), out var paper);
        foreach (var mesh in part == Parts.Wall ? _partsMeshes.AsSpan(0, 3) : _partsMeshes.AsSpan(3))
        {
            if (found) (mesh.Material, mesh.Color) = (paper, Color.White);
            else if (!_isPapered[(int)part]) mesh.Color = Bare;
        }

        _isPapered[(int)part] |= found;
    }
}
