using System.Globalization;
using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerHomeInformationButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeInformationButtonId { None, AllTab, EventTab, NewsTab, Detail, Close }

/// <summary>What is new in town. Opening it removes the mark on the news button; each notice stays new until it is read.</summary>
public sealed class LayerHomeInformation : LayerMenuButtons<ModelMenuBase, LayerHomeInformationButtonId>
{
    public enum Windows { All, Event, News }

    [Scene] public CircularViewerMenu? ScrollView;
    /// <summary>The tabs' lights in their order.</summary>
    [Scene] private SceneObject[] _lights = [];
    [Scene] private SceneObject? _empty;

    public InformationParcel? Handle { get; private set; }
    public Windows CurrentWindow { get; private set; }
    /// <summary>The notices, the newest first.</summary>
    public InformationRecord[] Records { get; private set; } = [];

    protected override (CircularViewerScroll? List, LayerHomeInformationButtonId Row) Rows => (ScrollView, ButtonId.Detail);

    public static Answer Open(StateStack s, IOpener from, InformationParcel parcel) => WayIn.Screen<LayerHomeInformation>(s, from, "Home_Information", parcel);

    /// <param name="argv">The model, and the notice to open at once.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = argv.SafeGetElementAt(1) as InformationParcel;
        Fsm.Init(StateIdle_);
        Fsm.Push(StateDefaultInformation_);
        PushStateShow(Fsm);
        Fsm.Push(CoList(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        Records = [];
    }

    private IEnumerator CoList(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetInformationListApi);
        var news = GameData.Answer<GetInformationListResponse>();
        yield return NewsPictures.CoLoad(s, news?.InformationList.Select(Banner) ?? [], Model!.TextureMap);
        if (news != null) Show(news);
        SetWindow_(Windows.All);
    }

    private static string Banner(GetInformationListResponse.InformationListParam notice) => notice.ButtonImageUri ?? "";

    private void Show(GetInformationListResponse response)
    {
        HomeNotices.Take(response);
        GameData.SetLastOpenInformationDateTime(response.ServerTime);
        HomeBoard.Current.HasNews = false;
        var read = GameData.GetReadInformationIdList([]) ?? [];
        Records = [.. response.InformationList.OrderByDescending(notice => notice.StartDate).Select(notice =>
            new InformationRecord(notice, read.TryGetValue(Key(notice.InfoId), out var isRead) && isRead is false, Model!.TextureMap[Banner(notice)]))];
    }

    private void SetWindow_(Windows window)
    {
        CurrentWindow = window;
        for (var i = 0; i < _lights.Length; i++) GameHelper.SetActive(_lights[i], i == (int)window);
        var shown = Records.Where(notice => window == Windows.All || notice.Tab == window).ToArray();
        ScrollView?.SetRecords(shown);
        GameHelper.SetActive(_empty, shown.Length == 0);
    }

    /// <summary>Opens the requested notice, if it still exists.</summary>
    private StateStackResult StateDefaultInformation_(StateStack s)
    {
        s.Pull();
        if (Array.Find(Records, notice => notice.InformationId == Handle?.DefaultShowInfoId) is { } wanted) s.Push(CoOpen(s, wanted));
        return StateStackResult.Yield;
    }

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel) => CloseFor(s, parcel);

    private StateStackResult StateIdle_(StateStack s)
    {
        var clicked = Clicked.Id;
        switch (clicked)
        {
            case ButtonId.None: PushStateClickedBars(s); break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
            case ButtonId.Detail when ScrollView!.GetRecordAt(ScrollView.SelectedIndex) is InformationRecord notice:
                SoundManager.PlayCommon("select");
                s.Push(CoOpen(s, notice));
                break;
            default:
                var window = (Windows)(clicked - ButtonId.AllTab);
                if (clicked > ButtonId.NewsTab || window == CurrentWindow) break;
                SoundManager.PlayCommon("select");
                SetWindow_(window);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The notice counts as read even before its page has loaded. Its mark disappears when it is closed.</summary>
    private IEnumerator CoOpen(StateStack s, InformationRecord notice)
    {
        if (notice.IsNew) NoteRead(notice);
        LayerHomeInformationWebViewDialog.Open(s, this, notice);
        yield return null;
        notice.ReadInformation();
        if (notice.Way is not { } way) yield break;
        notice.Way = null;
        if (way.Parcel?.Contents is EventParcel && !IsEventOpen(s)) yield break;
        // The screen's opener goes there after it has closed.
        Model!.MenuTransitionData = way;
        PushStateClose(s);
    }

    private static void NoteRead(InformationRecord notice)
    {
        var player = gv.Instance;
        player?.updateUnreadInformationCount((int)(player.My?.UnreadInformationCount ?? 1) - 1);
        var read = GameData.GetReadInformationIdList([]) ?? [];
        read[Key(notice.InformationId)] = true;
        GameData.SetReadInformationIdList(read);
    }

    private static string Key(long id) => id.ToString(CultureInfo.InvariantCulture);
}
