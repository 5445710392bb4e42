using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The tabs: figures who stay, and those whom an event has brought.</summary>
public enum LayerPlacementCharacterSelectionTab { Normal, Event }

/// <summary>Somebody who lives here, could live here, or could be invited.</summary>
public sealed class CharacterSelectionRecord(FieldObjectData data) : CircularRecordMenu
{
    public enum State { PadLock, Placed, Opened }

    public FieldObjectData Data => data;
    public ShopContainer.Content? Offer { get; init; }
    public Texture? Picture { get; init; }
    public Sprite? PriceIcon { get; init; }
    public LayerPlacementCharacterSelectionTab Tab { get; init; }
    public int IndividualId { get; init; }
    public State Now { get; set; }
    /// <summary>Somebody else with this face is here already, or the room is full.</summary>
    public bool CanCome { get; set; } = true;
}

public sealed class CharacterSelectionEntity : CircularEntityMenu
{
    private static readonly Color Away = new(0.5f, 0.42f, 0.6f);

    [Scene] private RawImage? _picture;
    [Scene] private Label? _nameLabel, _priceLabel;
    [Scene] private Image? _priceIcon;
    [Scene] private SceneObject? _price, _here;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        Show();
    }

    public void Show()
    {
        if (Record is not CharacterSelectionRecord one) return;
        var isIn = one is { Now: CharacterSelectionRecord.State.Placed } or { Now: CharacterSelectionRecord.State.Opened, CanCome: true };
        if (_picture != null) (_picture.Texture, _picture.Color) = (one.Picture, isIn ? Color.White : Away);
        _nameLabel?.Text = one.Data.NameText;
        GameHelper.SetActive(_here, one.Now == CharacterSelectionRecord.State.Placed);
        GameHelper.SetActive(_price, one.Now == CharacterSelectionRecord.State.PadLock);
        _priceIcon?.OverrideSprite = one.PriceIcon;
        _priceLabel?.Text = $"{one.Offer?.ConsumptionCount:n0}";
    }
}

/// <summary>Who lives in the room: at most five, and nobody twice.</summary>
public sealed class LayerCharacterSelection : LayerMenuButtons<ModelMyRoom, LayerCharacterSelection.ButtonId>
{
    public enum ButtonId { None, NormalTab, EventTab, Decide, Back }

    [Scene] private CircularViewerColumns? _viewer;
    [Scene] private Label? _countLabel;
    [Scene] private SceneObject? _tabs;
    [Scene] private SceneObject[] _tabMarks = [];
    private List<CharacterSelectionRecord> _all = [];
    private LayerPlacementCharacterSelectionTab _tab;
    private CharacterSelectionRecord? _invited;

    private MyRoomContainers Containers => Model!.MyRoomContainers;
    private IEnumerable<CharacterSelectionRecord> Placed => _all.Where(one => one.Now == CharacterSelectionRecord.State.Placed);

    protected override (CircularViewerScroll? List, ButtonId Row) Rows => (_viewer, default);

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerCharacterSelection>(s, from, "MyRoom_CharacterSelection");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _tab = LayerPlacementCharacterSelectionTab.Normal;
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(CoFill(Fsm));
        Containers.Shop.PushStateGetMyRoomShopList(Fsm);
    }

    private IEnumerator CoFill(StateStack s)
    {
        var rows = GameData.MyRoomCharacterTable?.Records ?? [];
        Containers.LoadThumbnailsAssets(s, rows.Select(row => FieldObjectFactory.CreateData(row.Id)));
        yield return null;
        var (here, offers) = (Model!.ObjManager.CharaList, Containers.Shop.GetList(FieldObjectType.Character).ToArray());
        _all = [.. rows.Select(row =>
        {
            var offer = Array.Find(offers, o => o.Data.Id == row.Id);
            var lives = here.Exists(figure => figure.Id == row.Id);
            var owned = lives || Containers.Possession.GetContent(row.Id) != null;
            return !owned && offer == null ? null : new CharacterSelectionRecord(FieldObjectFactory.CreateData(row.Id))
            {
                PrefabKey = nameof(CharacterSelectionEntity),
                Offer = offer,
                Picture = Model.TextureMap[$"{row.Id}"],
                PriceIcon = offer == null || offer.ConsumptionItemType == (int)CoinType.Normal ? null
                    : Model.SpritePool.GetItemIconSprite(offer.ConsumptionItemId),
                Tab = row.CharacterCategory == 0 ? LayerPlacementCharacterSelectionTab.Normal : LayerPlacementCharacterSelectionTab.Event,
                IndividualId = row.IndividualId,
                Now = lives ? CharacterSelectionRecord.State.Placed : owned ? CharacterSelectionRecord.State.Opened : CharacterSelectionRecord.State.PadLock,
            };
        }).OfType<CharacterSelectionRecord>()];
        GameHelper.SetActive(_tabs, _all.Exists(one => one.Tab == LayerPlacementCharacterSelectionTab.Event));
        ShowTab();
    }

    private void ShowTab()
    {
        for (var i = 0; i < _tabMarks.Length; i++) GameHelper.SetActive(_tabMarks[i], i == (int)_tab);
        _viewer!.SetRecords([.. _all.Where(one => one.Tab == _tab)
            .OrderBy(one => one.Now == CharacterSelectionRecord.State.PadLock ? 1 : 0)
            .ThenBy(one => one.Data.Id)]);
        Judge();
    }

    private void Judge()
    {
        var (people, count) = (Placed.Select(one => one.IndividualId).ToHashSet(), Placed.Count());
        foreach (var one in _all.Where(one => one.Now == CharacterSelectionRecord.State.Opened))
            one.CanCome = !people.Contains(one.IndividualId) && count < PlacementInfo.MaxCountOfCharacter;
        _countLabel?.Text = $"{count}/{PlacementInfo.MaxCountOfCharacter}";
        foreach (var entity in Object.All<CharacterSelectionEntity>(Reach.Below)) entity.Show();
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        var bought = Model!.ResFromLayer.GetCurrentType() == ResponseFromLayer.Type.EndBuyFieldObject
            && Model.ResFromLayer.GetContent<LayerMyRoomShopProductDialog.Result>()?.IsBuy == true;
        var tapped = _viewer!.GetRecordAt(_viewer.SelectedIndex) as CharacterSelectionRecord;
        if (bought && _invited != null)
        {
            // Anybody else who was sent in or out before stays that way.
            _invited.Now = CharacterSelectionRecord.State.Opened;
            ShowTab();
            // "Come in!" was said already.
            if (_invited.CanCome) _invited.Now = CharacterSelectionRecord.State.Placed;
            Judge();
        }
        else if (tapped != null) Choose(s, tapped);
        else if (Clicked.Id is ButtonId.NormalTab or ButtonId.EventTab)
        {
            SoundManager.Play("myroom", "select_myroom");
            _tab = Clicked.Id == ButtonId.EventTab ? LayerPlacementCharacterSelectionTab.Event : LayerPlacementCharacterSelectionTab.Normal;
            ShowTab();
        }
        else if (Clicked.Id == ButtonId.Back)
        {
            SoundManager.Play("myroom", "cancel_myroom");
            PushStateClose(s);
        }
        else if (Clicked.Id == ButtonId.Decide) s.Push(CoDecide(s));
        else PushStateClickedBars(s);
        return StateStackResult.Yield;
    }

    private void Choose(StateStack s, CharacterSelectionRecord one)
    {
        SoundManager.Play("myroom", "select_myroom");
        if (one.Now == CharacterSelectionRecord.State.PadLock)
        {
            _invited = one;
            if (one.Offer != null) LayerCharacterSelectionDialog.Open(s, this, one.Offer);
            return;
        }

        var comes = one.Now != CharacterSelectionRecord.State.Placed;
        if (comes && !one.CanCome)
        {
            if (Placed.FirstOrDefault(other => other.IndividualId == one.IndividualId) is not { } other)
            {
                SoundManager.Play("myroom", "refuse_myroom");
                MenuStateDelegates.PushStateShowDialog(s, this, "MYROOM_CHARACTERS_FULL", [PlacementInfo.MaxCountOfCharacter]);
                return;
            }

            // The same person in other clothes: one of them has to leave.
            other.Now = CharacterSelectionRecord.State.Opened;
        }

        one.Now = comes ? CharacterSelectionRecord.State.Placed : CharacterSelectionRecord.State.Opened;
        Judge();
    }

    /// <summary>The room lights up again when everybody has come.</summary>
    private IEnumerator CoDecide(StateStack s)
    {
        SoundManager.Play("myroom", "set_furniture_myroom");
        PushStateFadeOut(s, 0.15f, false);
        yield return null;
        foreach (var one in Placed) Containers.LoadFieldObjectAsset(s, one.Data);
        yield return null;
        Model!.ResFromLayer.SetResponce(ResponseFromLayer.Type.NewCharacter, Placed.Select(one => one.Data.Id).ToList());
        PushStatePullLayer(s);
        yield return null;
    }
}
