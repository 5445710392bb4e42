using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>
/// Shelves full of things, in tabs and their categories: the shop and the warehouse. They stay as the player left them until the player leaves the room.
/// </summary>
/// <typeparam name="TButton">The first members after None are the tabs, in the order of <see cref="Tabs"/>.</typeparam>
public abstract class LayerRoomShelves<TButton> : LayerMenuBase<ModelMyRoom> where TButton : struct, Enum
{
    /// <summary>The coin that price tags show by default.</summary>
    private const long Coin = 102000000;
    private const int LeastPlaces = 12;
    private protected const FurnitureCategory Everything = FurnitureCategory.Max;

    private protected readonly Clicked<TButton> Clicked = new();
    [Scene] private CircularViewerColumns? _viewer;
    /// <summary>The buttons of the categories. The first one stands for the whole tab.</summary>
    [Scene] private Button[] _categories = [];
    [Scene] private Label[] _categoryLabels = [];
    [Scene] private SceneObject[] _categoryMarks = [], _tabMarks = [];
    [Scene] private Label? _emptyLabel;
    private int _tab;
    private FurnitureCategory _category = Everything;
    private RoomTileRecord? _wanted;
    /// <summary>The player has left with a thing, and comes back to the same place on the shelves.</summary>
    private bool _comesBack;

    private protected static MyRoomContainers Containers(ModelMyRoom model) => model.MyRoomContainers;
    /// <summary>The thing that was tapped last.</summary>
    private protected RoomTileRecord? Chosen { get; private set; }
    private protected bool IsLeaving { get; set; }

    private protected abstract FurnitureCategory[][] Tabs { get; }
    private protected abstract IEnumerable<RoomTileRecord> Records(FurnitureCategory[] categories);
    /// <summary>The text for empty shelves.</summary>
    private protected abstract string EmptyText { get; }
    /// <summary>Runs before the shelves are seen.</summary>
    private protected virtual void PushStatePrepare(StateStack s) { }
    private protected abstract void Act(StateStack s, TButton button);
    private protected abstract void Choose(StateStack s, RoomTileRecord tile);
    private protected abstract void Answer(StateStack s, ResponseFromLayer.Type type);
    private protected virtual void Detail(StateStack s, RoomTileRecord tile) { }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (IsLeaving, _wanted) = (false, null);
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(CoFill(Fsm, argv?.ElementAtOrDefault(1) is true));
        PushStatePrepare(Fsm);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _viewer?.Tick();
        Clicked.Clear();
    }

    [SceneCall] private void OnClickedButton(string name) => Clicked.Take(name, Interactable);

    [SceneCall]
    private void OnClickedCategory(int index)
    {
        if (!Interactable) return;
        _category = index == 0 ? Everything : Tabs[_tab].ElementAtOrDefault(index - 1);
        Play("select_myroom");
        Fsm.Push(CoFill(Fsm, false));
    }

    private protected static void Play(string cue) => SoundManager.Play("myroom", cue);

    private protected RoomTileRecord Tile(FieldObjectData data, object source, long priceItem = 0) => new(data, source)
    {
        PrefabKey = nameof(RoomTileEntity),
        Picture = Model!.TextureMap[data.ThumbnailName],
        PriceIcon = priceItem is 0 or Coin ? null : Model.SpritePool.GetItemIconSprite(priceItem),
        Detail = tile => _wanted = tile,
    };

    /// <summary>Updates the numbers on all tiles.</summary>
    private protected void Refresh()
    {
        foreach (var tile in Object.All<RoomTileEntity>(Reach.Below, hidden: true)) tile.Refresh();
    }

    /// <param name="s">The screen's stack.</param>
    /// <param name="keeps">Everything stays where it was.</param>
    private IEnumerator CoFill(StateStack s, bool keeps)
    {
        if (keeps)
        {
            _comesBack = false;
            Refresh();
            yield break;
        }

        var (shown, all) = (_category == Everything ? Tabs[_tab] : [_category], Tabs[_tab]);
        Mark(all);
        Containers(Model!).LoadThumbnailsAssets(s, Records(shown).Select(r => r.Data));
        yield return null;
        RoomTileRecord[] records = [.. Records(shown)];
        // The shelves continue where nothing stands.
        var places = Math.Max(LeastPlaces, (records.Length + _viewer!.Column - 1) / _viewer.Column * _viewer.Column);
        CircularRecordMenu[] shelves = [.. records, .. Enumerable.Range(records.Length, places - records.Length)
            .Select(_ => new CircularRecordMenu { PrefabKey = "EmptyPlace" })];
        if (_comesBack) _viewer.KeepPlace(() => _viewer.SetRecords(shelves));
        else _viewer.SetRecords(shelves);
        _comesBack = false;
        _emptyLabel?.Text = records.Length == 0 ? GameData.GetLocalizedText(EmptyText) : "";
    }

    private void Mark(FurnitureCategory[] all)
    {
        for (var i = 0; i < _tabMarks.Length; i++) GameHelper.SetActive(_tabMarks[i], i == _tab);
        for (var i = 0; i < _categories.Length; i++)
        {
            // One category alone needs no choice.
            var shown = all.Length > 1 && i <= all.Length;
            GameHelper.SetActive(_categories[i], shown);
            if (!shown) continue;
            _categoryLabels[i].Text = GameData.GetLocalizedText(i == 0 ? "MYROOM_CATEGORY_ALL" : $"MYROOM_CATEGORY_{(int)all[i - 1]}");
            GameHelper.SetActive(_categoryMarks[i], _category == (i == 0 ? Everything : all[i - 1]));
        }
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (IsLeaving)
        {
            PushStateClose(s);
            return StateStackResult.Yield;
        }

        var type = Model!.ResFromLayer.GetCurrentType();
        var (tapped, detail) = (_viewer!.GetRecordAt(_viewer.SelectedIndex) as RoomTileRecord, _wanted);
        _wanted = null;
        if (type != ResponseFromLayer.Type.None) Answer(s, type);
        else if (detail != null) Detail(s, Chosen = detail);
        else if (tapped != null) Choose(s, Chosen = tapped);
        else if (Convert.ToInt32(Clicked.Id) is > 0 and var id && id <= Tabs.Length) ShowTab(s, id - 1);
        else if (!EqualityComparer<TButton>.Default.Equals(Clicked.Id, default)) Act(s, Clicked.Id);
        else PushStateClickedBars(s);
        return StateStackResult.Yield;
    }

    private void ShowTab(StateStack s, int tab)
    {
        Play("select_myroom");
        (_tab, _category) = (tab, Everything);
        s.Push(CoFill(s, false));
    }

    private protected void Leave()
    {
        Play("cancel_myroom");
        Model!.ResFromLayer.Reset();
        IsLeaving = true;
    }

    /// <summary>Closes with a thing for the room, if there are cells for it.</summary>
    private protected void TakeAlong(StateStack s, ResponseFromLayer.Type type, FieldObjectData data, object content)
    {
        if (Model!.IsMaxCountOfPlacedBlocks(data))
        {
            ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_SET_LIMIT");
            return;
        }

        IsLeaving = _comesBack = true;
        s.Push(CoTake(s, type, data, content));
    }

    private IEnumerator CoTake(StateStack s, ResponseFromLayer.Type type, FieldObjectData data, object content)
    {
        Containers(Model!).LoadFieldObjectAsset(s, data);
        yield return null;
        Model!.ResFromLayer.SetResponce(type, content);
    }
}
