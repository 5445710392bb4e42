using Client.Scenes.Parcels;
using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>The carousel of the tabs. It turns by itself while nobody touches it; a single banner stays still.</summary>
public sealed partial class HomeBannerController : BannerController
{
    public delegate bool OnClickedBanner(ModelHomeBanner banner);

    public const int MaxBannerNum = 10;

    private static readonly Dictionary<Type, string> Names = new()
    {
        [typeof(OpenPackParcel)] = "HOME_BANNER_PACKS",
        [typeof(CharacterFightParcel)] = "HOME_BANNER_FIGHTERS",
        [typeof(InformationParcel)] = "HOME_BANNER_NEWS",
    };

    [Scene] public CircularViewerLoop? Viewer;
    [Scene] public BannerIndexController? BannerIndexController;
    [Scene] public float AutoPagingInterval = 4;
    /// <summary>Names the destination of a banner whose own picture is too small for words.</summary>
    [Scene] private Label? _nameLabel;

    private string _shown = "";

    /// <summary>A page turns.</summary>
    public bool IsAct { get; private set; }
    public float AutoPagingIntervalTimer { get; private set; }
    public OnClickedBanner? OnClickedBannerCallback { get; private set; }
    public bool isSetupCompleted => Viewer?.Records.Count > 0;

    private int Count => Math.Max(0, (Viewer?.Records.Count ?? 0) - 2);

    public void Setup(IReadOnlyList<ModelHomeBanner>? banners, IReadOnlyDictionary<int, string>? products, OnClickedBanner callback)
    {
        if (UseLocalData) banners = [.. LocalBanners(BannerCategory.Home).Select(row => new ModelHomeBanner(row, products))];
        if (banners == null || Viewer == null) return;
        OnClickedBannerCallback = callback;
        ModelHomeBanner[] first = [.. banners.OrderBy(banner => banner.Order).Take(MaxBannerNum)];
        // Banners that are already shown stay in place, so that a finger never hits a different one than it aimed at.
        var shown = string.Join('\n', first.Select(banner => $"{banner.ImageId} {banner.DateText} {banner.MenuTransitionData?.MenuScene} {banner.Url}"));
        if (shown == _shown && isSetupCompleted) return;
        _shown = shown;
        // Beginners have no banners, and an empty frame would be pointless.
        GameHelper.SetActive(this, first.Length > 0);
        (IsAct, AutoPagingIntervalTimer) = (false, 0);
        Fsm.Init(StateIdle);
        Viewer.SetRecords(first.Select(banner => new HomeBannerRecord(banner, BannerMap)));
        BannerIndexController?.Setup(first.Length);
        ShowName();
    }

    public void Reset() => Viewer?.SetPageToContentPosition(1);

    public override void Tick(Dictionary<int, Gesture> gestures)
    {
        if (!isSetupCompleted) return;
        if (Count > 1)
        {
            AutoPagingIntervalTimer = IsAct || gestures.Count > 0 ? 0 : AutoPagingIntervalTimer + Director.DeltaTime;
            if (AutoPagingIntervalTimer >= AutoPagingInterval) (ClickedId, AutoPagingIntervalTimer) = (BannerControllerButtonId.Next, 0);
        }

        if (!IsAct && ClickedId == BannerControllerButtonId.None) Hear();
        base.Tick(gestures);
        Viewer!.OnUpdate(gestures);
        ClickedId = BannerControllerButtonId.None;
    }

    public override void OnSelected()
    {
        if (Viewer!.GetRecordAt(SelectedBannerIndex) is HomeBannerRecord record) OnClickedBannerCallback?.Invoke(record.ModelBanner);
    }

    protected override IEnumerator StatePrevPage(StateStack s) => CoTurn(s, Viewer!.PushStatePrevPage);
    protected override IEnumerator StateNextPage(StateStack s) => CoTurn(s, Viewer!.PushStateNextPage);

    private void Hear()
    {
        switch (Viewer!.EventedId)
        {
            case ScrollPagingEventId.StartScroll: Fsm.Push(CoTurn(Fsm, Viewer.PushStateScrollSequence)); break;
            case ScrollPagingEventId.NextPage when Count > 1: ClickedId = BannerControllerButtonId.Next; break;
            case ScrollPagingEventId.PrevPage when Count > 1: ClickedId = BannerControllerButtonId.Prev; break;
            case ScrollPagingEventId.Entity: (SelectedBannerIndex, ClickedId) = (Viewer.SelectedIndex, BannerControllerButtonId.Select); break;
        }
    }

    private IEnumerator CoTurn(StateStack s, Action<StateStack> turn)
    {
        IsAct = true;
        turn(s);
        yield return null;
        BannerIndexController?.SetActive(Viewer!.CurrentPage - 1);
        ShowName();
        IsAct = false;
    }

    private void ShowName()
    {
        if (Viewer!.GetRecordAt(Viewer.CurrentPage) is not HomeBannerRecord { ModelBanner: var banner }) return;
        var place = banner.MenuTransitionData?.Parcel?.Contents?.GetType() ?? typeof(object);
        _nameLabel?.Text = GameData.GetLocalizedText(Names.GetValueOrDefault(place, "HOME_BANNER_TODAY"));
    }
}
