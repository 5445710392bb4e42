using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>
/// The player's room, or the visited one. It waits for fingers and for the wishes of the screens over it.
/// One file per subject: Entering, Answers, Editing, Touches, Talk, Visiting.
/// </summary>
public sealed partial class LayerMyRoomTop : LayerMenuBase<ModelMyRoom>
{
    public enum ButtonId
    {
        None, OpenSideGroup, CloseSideGroup, Shop, Character, MySet, Archive, StoreAll, RandomVisit, SelectVisit, ViewMode, ChangeView,
        Good, Friend, ReturnMyRoom, Present, TalkIcon,
        Store, PlacementDecide, PlacementRotate, PlacementCancel,
        ReturnToFriends,
        // Buttons of the bars.
        GemShop = 100, StaminaRecovery, MenuHome = 200, MenuFightReception, MenuCard, MenuMyRoom, MenuShop,
    }

    private const float Fade = 0.15f, Dim = 0.66f;
    private const string Sounds = "myroom";

    private static readonly Dictionary<ButtonId, string> ButtonSounds = new()
    {
        [ButtonId.Store] = "cancel_myroom",
        [ButtonId.PlacementCancel] = "cancel_myroom",
        [ButtonId.PlacementDecide] = "set_furniture_myroom",
        [ButtonId.PlacementRotate] = "turn_furniture_myroom",
    };

    private readonly Clicked<ButtonId> _clicked = new();
    [Scene] private Transform? _objectRoot;
    [Scene] private TopIconsController? _icons;
    [Scene] private ViewController? _view;
    [Scene] private TalkManager? _talk;
    [Scene] private Solid? _placementPlane;
    [Scene] private Lamp? _light;
    [Scene] private RoomHour[] _hours = [];
    private RoomHour? _hour;

    private MyRoomContainers Containers => Model!.MyRoomContainers;
    private static TutorialManager Guide => TutorialManager.Instance;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerMyRoomTop>(s, from, "MyRoom_Top");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Model!.Prepare();
        _view!.Initialize(Model.MainCamera);
        Model.View = _view;
        _icons!.Initialize(Model);
        GameHelper.SetActive(_placementPlane, false);
        (_talk!.MainCamera, _talk.UICamera) = (Model.MainCamera, Model.UICamera);
        _clicked.Clear();
        ShowHour();
        Fsm.Init(StateIdle_);
        Fsm.Push(CoEnter(Fsm));
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
        if (Model == null) return;
        UpdateTalk();
        Model.ObjManager.UpdateBehavior();
        UpdatePresent();
        if (!_talk!.IsTargeting) _view!.Tick();
        _icons!.UpdateIcons();
        DimLamp();
        _clicked.Clear();
    }

    public override void DoInput()
    {
        ReleaseGesture();
        if (!Interactable) _clicked.Clear();
        base.DoInput();
        if (!Guide.CheckClicked(_clicked.Id)) _clicked.Clear();
    }

    /// <summary>Goes home from a visit: the room's tab is open already.</summary>
    public override bool PushStateMyRoom(StateStack s, MyRoomParcel? parcel = null)
    {
        if (_icons!.IsVisitMode) s.Push(CoGoHome(s));
        return false;
    }

    /// <summary>A wish to open the room from within it waits until the screen is free.</summary>
    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (parcel is not MyRoomParcel) return base.PushStateTransitionSubScene(s, parcel);
        Model!.Parcel = new(parcel);
        return true;
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name, Interactable && !_talk!.IsTargeting);

    private StateStackResult StateIdle_(StateStack s)
    {
        if (TakeParcel(s)) return StateStackResult.Yield;
        var answer = Model!.ResFromLayer;
        var wish = answer.GetCurrentType();
        if (wish != ResponseFromLayer.Type.None)
        {
            ResponseAction(s, wish);
            return StateStackResult.Yield;
        }

        var (again, screen, param) = (answer.ReTransition, answer.ReTransitionLayerName, answer.ReTransitionLayerParam);
        answer.Reset();
        if (again) GoBack(s, screen, param);
        else if (_clicked.Id != ButtonId.None) OnButtonAction(s, _clicked.Id);
        else if (!PushStateClickedBars(s)) Touch(s);
        else if (!_icons!.IsVisitMode) Containers.Placement.PushStatePlacementUpdateApi(s, Model.ObjManager.List);
        return StateStackResult.Yield;
    }

    private void OnButtonAction(StateStack s, ButtonId id)
    {
        PlayButtonSE(id);
        switch (id)
        {
            case ButtonId.Shop:
                s.Push(StateAskQuests_);
                LayerMyRoomShop.Open(s, this);
                break;
            case ButtonId.Character: LayerCharacterSelection.Open(s, this); break;
            case ButtonId.MySet: LayerMySet.Open(s, this); break;
            case ButtonId.Archive: LayerWarehouse.Open(s, this, comesBack: false); break;
            case ButtonId.RandomVisit or ButtonId.SelectVisit: Visit(s, new(IsRandom: id == ButtonId.RandomVisit, IsFromMyRoom: !_icons!.IsVisitMode)); break;
            case ButtonId.ViewMode: _icons!.HideAll(); break;
            case ButtonId.ChangeView: ChangeView(); break;
            case ButtonId.StoreAll: s.Push(CoStoreAll(s)); break;
            case ButtonId.Good: s.Push(CoLike(s)); break;
            case ButtonId.Friend: s.Push(CoBefriend(s)); break;
            case ButtonId.ReturnMyRoom: s.Push(CoGoHome(s)); break;
            case ButtonId.ReturnToFriends: PushStateGoBack(s, null); break;
            case ButtonId.Present: s.Push(CoTakePresent(s)); break;
        }
    }

    private void Visit(StateStack s, VisitWish wish)
    {
        s.Push(StateAskQuests_);
        LayerVisit.Open(s, this, wish);
    }

    private void GoBack(StateStack s, string screen, object? param)
    {
        if (screen is "MyRoom_Shop" or "MyRoom_Visit") s.Push(StateAskQuests_);
        ModelMyRoom.PushTransitionLayer(s, this, screen, param);
    }

    /// <summary>Asks for the quests while the player goes on: missions may have moved on in the shop and in other rooms.</summary>
    private StateStackResult StateAskQuests_(StateStack s)
    {
        var request = new StateStack();
        SharedStateDelegates.PushStateRequestGetQuestListApi(request);
        ApiReceiver.AddRequest(GameData.ApiKeyOfGetQuestList, request);
        s.Pull();
        return StateStackResult.Continue;
    }

    private void ChangeView()
    {
        _view!.ChangeView();
        HideNearWall();
    }

    private void HideNearWall() => Model!.SetDisplayOnWalls(_view!.NearWall);

    private static void PlayButtonSE(ButtonId id) => Play(ButtonSounds.GetValueOrDefault(id, "select_myroom"));
    private static void Play(string cue) => SoundManager.Play(Sounds, cue);

    /// <summary>The window behind the table shows the same hour as home.</summary>
    private void ShowHour()
    {
        var now = LayerHomeField.RoomAt(Director.CurrentTime);
        if (_hour != null && _hour.Object.Name == now) return;
        foreach (var hour in _hours)
        {
            hour.Object.Active = hour.Object.Name == now;
            if (hour.Object.Active) _hour = hour;
        }

        if (_hour != null) _light?.Everywhere = _hour.Everywhere;
    }

    /// <summary>Dims the room behind the thing in the hand.</summary>
    private void DimLamp()
    {
        if (_light == null || _hour == null) return;
        var wanted = _hour.Strength * (Model!.IsSelecting ? Dim : 1);
        var way = wanted - _light.Strength;
        _light.Strength = MathF.Abs(way) < 0.01f ? wanted : _light.Strength + way * (1 - MathF.Exp(-Clock.Delta * 16));
    }

    /// <summary>Keeps what was changed, without anybody waiting.</summary>
    private void Save()
    {
        if (!_icons!.IsVisitMode) Containers.Placement.Save(Model!.ObjManager.List);
    }
}

/// <summary>How the visit screen begins: with a random room, or with a choice.</summary>
/// <param name="IsRandom">The server chooses.</param>
/// <param name="IsFromMyRoom">The player comes from their own room.</param>
/// <param name="IsFriend">A friend's room has been asked for already.</param>
public sealed record VisitWish(bool IsRandom, bool IsFromMyRoom, bool IsFriend = false);
