using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerOpenPackTopEventId
{
    None, OpenPackButton, PickUpCard, DischargeRateDetail, DetailPack, Exchange,
    GemShop = 100, StaminaRecovery,
    MenuHome = 200, MenuFightReception, MenuCard, MenuMyRoom, MenuShop,
    PageSelectStartScroll = 300, PageSelectPrevPage = 302, PageSelectNextPage,
}

/// <summary>
/// The stall: packs to choose from, what they cost, and what the player has. An event is valid for one tick.
/// One file per subject: List reads what is on sale, Movies shows what is in it, Draw buys and opens, Tickets exchanges old ones.
/// </summary>
public sealed partial class LayerOpenPackTop : LayerMenuBase<ModelOpenPack>
{
    private const float Fade = 0.15f;
    /// <summary>The exchange's category for market coins.</summary>
    private const int CategoryOfCoins = 1;

    [Scene] private CircularViewer? _circularViewer;
    [Scene] private UIPackInformation? _packInformation;
    [Scene] private PackShelf? _packShelf;
    [Scene] private Label? _sHCoinLabel;
    [Scene] private UIGauge? _sHCoinGauge;

    private long _paidWith;

    public PackOpenData PackOpenData { get; } = new();
    public LayerOpenPackTopEventId EventedId { get; private set; }
    public int ClickedCostIndex { get; private set; }
    public int CurrentPage => _circularViewer!.CurrentPage;
    public OpenPackRecord CurrentPackRecord => Model!.CurrentPackRecord;

    public static Answer Open(StateStack s, IOpener from, OpenPackParcel parcel) => WayIn.Screen<LayerOpenPackTop>(s, from, "OpenPack_Top", parcel);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _paidWith = (argv.SafeGetElementAt(1) as OpenPackParcel)?.PaidWith ?? 0;
        Fsm.Init(StateIdle_);
        Fsm.Push(StatePackTicketExchange_(Fsm));
        PushStateFadeIn(Fsm, Fade);
        MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(Fsm);
        Fsm.Push(StateInit_);
        MenuStateDelegates.PushStateKeptPacks(Fsm, this);
        Fsm.Push(StateGetGachaList_(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        StopMovies();
        PackOpenData.Reset();
        ForceReleaseGesture();
        SetModel(null);
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
        _circularViewer!.OnUpdate(Gestures);
        EventedId = LayerOpenPackTopEventId.None;
        _packShelf?.Forget();
        Model?.MenuHeader?.ResetClickedId();
        Model?.MenuFooter?.ResetClickedId();
    }

    public override void DoInput()
    {
        ReleaseGesture();
        if (!Interactable)
        {
            EventedId = LayerOpenPackTopEventId.None;
            Model?.MenuFooter?.ResetClickedId();
        }
        else if (EventedId == LayerOpenPackTopEventId.None)
        {
            int[] asked = [(int)(Model!.MenuHeader?.GetClickedId() ?? 0), (int)(Model.MenuFooter?.GetClickedId() ?? 0), (int)_circularViewer!.EventedId];
            EventedId = (LayerOpenPackTopEventId)Array.Find(asked, id => id > 0);
        }

        CaptureGesture();
    }

    /// <summary>Shows the pack in view.</summary>
    public void SetChangePageUI()
    {
        _packInformation?.SetUI(CurrentPackRecord, Model!.SpritePool);
        _packShelf?.Choose(CurrentPackRecord, Model!);
    }

    [SceneCall] public void OnClickedButton(string name) => Take(ModelMenuBase.ConvertStringToEnum<LayerOpenPackTopEventId>(name));

    /// <param name="index">The button's number, from 0.</param>
    [SceneCall]
    public void OnClickedOpenPackButton(int index)
    {
        if (Take(LayerOpenPackTopEventId.OpenPackButton)) ClickedCostIndex = index;
    }

    /// <summary>Another pack has moved into the middle, while the finger is still moving.</summary>
    [SceneCall]
    public void OnScrollChangePage()
    {
        if (!Interactable || Model == null) return;
        Model.CurrentPackPage = CurrentPage;
        SetChangePageUI();
        StopMovies();
    }

    private bool Take(LayerOpenPackTopEventId id)
    {
        if (!Interactable || EventedId != LayerOpenPackTopEventId.None) return false;
        EventedId = id;
        return true;
    }

    private StateStackResult StateInit_(StateStack s)
    {
        Model!.MenuHeader?.Show(isSimple: false);
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (_packShelf?.ChosenPage is > 0 and var page)
        {
            SoundManager.PlayCommon("select");
            s.Push(StateChangePack_);
            _circularViewer!.PushStateSelectSnapPage(s, page);
            return StateStackResult.Yield;
        }

        switch (EventedId)
        {
            case LayerOpenPackTopEventId.None: break;
            case LayerOpenPackTopEventId.OpenPackButton: OpenPack(s); break;
            case LayerOpenPackTopEventId.PickUpCard when PlayMovieInfo is { } film:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateShowCardDetail(s, this, film.MovieUnitId);
                break;
            case LayerOpenPackTopEventId.PickUpCard: break;
            case LayerOpenPackTopEventId.DischargeRateDetail:
                SoundManager.PlayCommon("select");
                LayerOpenPackDischargeRateDetail.Open(s, this, CurrentPackRecord);
                break;
            case LayerOpenPackTopEventId.DetailPack:
                SoundManager.PlayCommon("select");
                LayerOpenPackPackDetail.Open(s, this, CurrentPackRecord);
                break;
            case LayerOpenPackTopEventId.Exchange: OpenExchange(s); break;
            case LayerOpenPackTopEventId.PageSelectStartScroll or LayerOpenPackTopEventId.PageSelectPrevPage or LayerOpenPackTopEventId.PageSelectNextPage:
                if (EventedId != LayerOpenPackTopEventId.PageSelectStartScroll) SoundManager.PlayCommon("select");
                s.Push(StateChangePack_);
                _circularViewer!.PushStateMove(s);
                break;
            default:
                PushStateClickedMenuHeader(s, (int)EventedId);
                PushStateClickedMenuFooter(s, (int)EventedId);
                break;
        }

        return StateStackResult.Yield;
    }

    private void OpenExchange(StateStack s)
    {
        if (!TutorialConditions.IsSceneOpend(TutorialScene.Exchange))
        {
            PushStateLocked(s, TutorialScene.Exchange);
            return;
        }

        SoundManager.PlayCommon("select");
        PushStateExchange(s, CategoryOfCoins);
    }

    /// <summary>Counts the coins again: the exchange takes them from the same purse.</summary>
    protected override void PushStateExchangePostProcess(StateStack s)
    {
        SetSHCoinCounter();
        SetChangePageUI();
    }

    private void OpenPack(StateStack s)
    {
        if (CurrentPackRecord.OpenCostRecords.ElementAtOrDefault(ClickedCostIndex) is not { } cost) return;
        if (!cost.IsLimitOver)
        {
            SoundManager.PlayCommon("select");
            PackOpenData.SetOpenPackData(CurrentPackRecord, ClickedCostIndex);
            s.Push(StateOpenPack_(s));
        }
        else if (cost.IsDiscount)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "OPENPACK_LIMIT_OVER_ONE_DAY");
        }
    }

    /// <summary>The list has come to rest.</summary>
    private StateStackResult StateChangePack_(StateStack s)
    {
        if (CurrentPage != Model!.CurrentPackPage)
        {
            Model.CurrentPackPage = CurrentPage;
            SetChangePageUI();
            StopMovies();
        }

        if (MoviePlayers.Count == 0) PlayMovies();

        s.Pull();
        return StateStackResult.Yield;
    }
}
