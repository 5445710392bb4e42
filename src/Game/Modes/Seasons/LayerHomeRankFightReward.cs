using Client.DataModel.Tables;
using Nexa;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerHomeRankFightRewardButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeRankFightRewardButtonId { None, Close, ItemDetail, ReachingReward, RankingReward, Help }

/// <summary>What a season pays: for each stage at the top, and for the place among the legends.</summary>
public sealed class LayerHomeRankFightReward : LayerMenuButtons<ModelMenuBase, LayerHomeRankFightRewardButtonId>
{
    public enum TabPage { ReachingReward, RankingReward }

    private const int AboutRewards = 1104;

    [Scene] public RawImage? BannerImage;
    [Scene] public UIRankFightRewardMySeason? MySeasonInfo;
    [Scene] public CircularViewerMenu? CircularViewer;
    /// <summary>The lights of the two tabs.</summary>
    [Scene] private SceneObject[] _tabs = [];

    private GetLegendRankingListResponse? _legendRankingResponse;
    private SeasonRecord? _seasonRecord;
    private TabPage _tabPageDisplayed;
    private List<LegendLvAchievedRewardItemRecord> _legendLvAchievedRewardRecords = [];
    private List<LegendRankingRewardRecord> _legendRankingRewardRecords = [];

    private string Banner => $"{GameData.FightSeasonIdToAssetBundleName(_seasonRecord?.SeasonRewardId ?? 0)},banner_b";

    protected override (CircularViewerScroll? List, LayerHomeRankFightRewardButtonId Row) Rows => (CircularViewer, default);

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="seasonId">Which season.</param>
    /// <param name="tab">The tab shown first.</param>
    /// <param name="standing">The player's standing, if it is already known.</param>
    public static Answer Open(StateStack s, IOpener from, long seasonId, TabPage tab, GetLegendRankingListResponse? standing = null) =>
        WayIn.Screen<LayerHomeRankFightReward>(s, from, "Home_RankFightReward", seasonId, tab, standing);

    /// <param name="argv">The model, a season, the tab, and the player's standing if it is already known.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _seasonRecord = GameData.SeasonTable?[(long)argv![1]!];
        _tabPageDisplayed = (TabPage)argv![2]!;
        _legendRankingResponse = argv.ElementAtOrDefault(3) as GetLegendRankingListResponse;
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(StateInit_);
        MenuStateDelegates.PushStateBannerLoader(Fsm, Banner, Model!.TextureMap);
        if (_legendRankingResponse == null) Fsm.Push(StateLegendRankingRequest_(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
    }

    private void OnClickedItemThumbnail(long itemId) => Clicked.Take(ButtonId.ItemDetail, itemId, Interactable);

    private IEnumerator StateLegendRankingRequest_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestGetLegendRankingListApi(level, _seasonRecord?.Id ?? 0));
        if (s.Error == 0) _legendRankingResponse = GameData.Answer<GetLegendRankingListResponse>();
    }

    private StateStackResult StateInit_(StateStack s)
    {
        s.Pull();
        SystemUI.ResetMask();
        TransitionController.SetWaiting(false);
        BannerImage?.Texture = Model!.TextureMap[Banner];
        // Without an answer the rewards are still worth reading.
        var standing = _legendRankingResponse ?? new();
        MySeasonInfo?.Initialize(_seasonRecord, standing, Model!.SpritePool);
        var reward = GameData.SeasonRewardTable?.Records.Find(row => row.SeasonRewardId == _seasonRecord?.SeasonRewardId);
        _legendLvAchievedRewardRecords = LegendLvAchievedRewardItemRecord.All(
            reward?.LegendRewardGroupId ?? 0, standing.Rank, standing.RankPoint, OnClickedItemThumbnail, Model!.GetItemKit());
        _legendRankingRewardRecords =
            LegendRankingRewardRecord.All(reward?.RankingRewardGroupId ?? 0, standing.LegendRank, OnClickedItemThumbnail, Model.GetItemKit());
        SwitchTabPage(_tabPageDisplayed);
        return StateStackResult.Yield;
    }

    private void SwitchTabPage(TabPage tab)
    {
        _tabPageDisplayed = tab;
        for (var i = 0; i < _tabs.Length; i++) GameHelper.SetActive(_tabs[i], i == (int)tab);
        CircularViewer?.SetRecords(tab == TabPage.RankingReward ? [.. _legendRankingRewardRecords] : [.. _legendLvAchievedRewardRecords]);
        CircularViewer?.ApplyResetContent();
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id == ButtonId.None)
        {
            PushStateClickedBars(s);
            return StateStackResult.Yield;
        }

        SoundManager.PlayCommon(Clicked.Id == ButtonId.Close ? "cancel" : "select");
        switch (Clicked.Id)
        {
            case ButtonId.Close: PushStateClose(s); break;
            case ButtonId.ItemDetail:
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: true);
                break;
            case ButtonId.ReachingReward: SwitchTabPage(TabPage.ReachingReward); break;
            case ButtonId.RankingReward: SwitchTabPage(TabPage.RankingReward); break;
            case ButtonId.Help: MenuStateDelegates.PushStateShowHelpDialog(s, this, new(AboutRewards)); break;
        }

        return StateStackResult.Yield;
    }
}
