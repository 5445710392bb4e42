using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerMenuPresentBoxButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuPresentBoxButtonId { None, Receive, AllReceive, History, PresentBox, ItemDetail, Close }

/// <summary>
/// The player's letters, each with a button that takes its gift, and the old ones.
/// The file Receive takes the gifts.
/// </summary>
public sealed partial class LayerMenuPresentBox : LayerMenuButtons<ModelMenuBase, LayerMenuPresentBoxButtonId>
{
    [Scene] public CircularViewerMenu? ReceiveScrollView;
    [Scene] public Button? AllReceiveButton;
    [Scene] public Label? NotFoundLabel, TitleLabel, Nothing;
    /// <summary>The first is shown only with waiting letters, the second only with old ones.</summary>
    [Scene] public SceneObject? PresentButtonRoot, HistoryButtonRoot;

    public PresentParcel? Handle { get; private set; }
    /// <summary>The waiting letters in the order shown; never the old ones.</summary>
    public List<PresentRecord> PresentRecordList { get; private set; } = [];
    /// <summary>The server's last answer is out of date.</summary>
    public bool PresentRequest { get; private set; }
    public bool HistoryRequest { get; private set; }

    protected override (CircularViewerScroll? List, LayerMenuPresentBoxButtonId Row) Rows => (ReceiveScrollView, ButtonId.Receive);

    public static Answer Open(StateStack s, IOpener from, PresentParcel parcel) => WayIn.Screen<LayerMenuPresentBox>(s, from, "Menus_PresentBox", parcel);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv?.ElementAtOrDefault(1) as PresentParcel;
        PresentView_(isPresent: true, 1);
        PresentRequest = HistoryRequest = true;
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(StateGetPresentList_(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        PresentRecordList = [];
        SetModel(null);
    }

    private void OnClickedItemThumbnail(long item) => Clicked.Take(ButtonId.ItemDetail, item, Interactable);

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.None: PushStateClickedBars(s); break;
            case ButtonId.Receive when ReceiveScrollView!.GetRecordAt(ReceiveScrollView.SelectedIndex) is PresentRecord present:
                SoundManager.PlayCommon("select");
                PushStateReceivePresent_(s, [present]);
                break;
            case ButtonId.AllReceive:
                SoundManager.PlayCommon("decide_small");
                PushStateReceivePresent_(s, PresentRecordList);
                break;
            case ButtonId.History:
                SoundManager.PlayCommon("decide_small");
                s.Push(StateGetHistoryList_(s));
                break;
            case ButtonId.PresentBox:
                SoundManager.PlayCommon("cancel");
                s.Push(StateGetPresentList_(s));
                break;
            case ButtonId.ItemDetail:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: false);
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator StateGetPresentList_(StateStack s) => Read(s, PresentRequest, SharedStateDelegates.PushStateRequestGetPresentListApi, SetPresentList_);
    private IEnumerator StateGetHistoryList_(StateStack s) =>
        Read(s, HistoryRequest, SharedStateDelegates.PushStateRequestGetReceivedPresentListApi, SetHistoryList_);

    /// <summary>Asks the server if necessary, and shows the list.</summary>
    private static IEnumerator Read(StateStack s, bool ask, Action<StateStack> request, Action show)
    {
        if (ask) yield return MenuStateDelegates.CoRequest(s, request);
        show();
    }

    private void SetPresentList_()
    {
        var answer = GameData.Answer<GetPresentListResponse>();
        PresentRequest = answer == null;
        PresentRecordList = [.. (answer?.UserPresentList ?? []).Select(present => new PresentRecord(present, Model!.GetItemKit(), OnClickedItemThumbnail))];
        Show_(PresentRecordList, isPresent: true);
    }

    private void SetHistoryList_()
    {
        var answer = GameData.Answer<GetReceivedPresentListResponse>();
        HistoryRequest = answer == null;
        var letters = (answer?.ReceivePresentList ?? []).Select(present => new PresentRecord(present, Model!.GetItemKit(), OnClickedItemThumbnail));
        Show_([.. letters], isPresent: false);
    }

    private void Show_(List<PresentRecord> letters, bool isPresent)
    {
        ReceiveScrollView!.SetRecords(letters);
        ReceiveScrollView.ApplyResetContent();
        PresentView_(isPresent, letters.Count);
    }

    private void PresentView_(bool isPresent, int count)
    {
        GameHelper.SetActive(PresentButtonRoot, isPresent);
        GameHelper.SetActive(HistoryButtonRoot, !isPresent);
        TitleLabel?.Text = GameData.GetLocalizedText(isPresent ? "HOME_PRESENTBOX_RECEIVE_TAB" : "HOME_PRESENTBOX_HISTORY_TAB");
        NotFoundLabel?.Text = GameData.GetLocalizedText(isPresent ? "HOME_PRESENTBOX_RECEIVE_NOT_FOUND" : "HOME_PRESENTBOX_HISTORY_NOT_FOUND");
        // The title and the note share a balloon.
        GameHelper.SetActive(TitleLabel, count > 0);
        GameHelper.SetActive(NotFoundLabel, count == 0);
        GameHelper.SetActive(Nothing, count == 0);
        AllReceiveButton?.Interactable = count > 0;
    }
}
