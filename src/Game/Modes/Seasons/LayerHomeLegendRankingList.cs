using Client.DataModel.Tables;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerHomeLegendRankingListButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeLegendRankingListButtonId { None, Close, SwitchSeason, ShowRewardList }

/// <summary>The legends of a season: the best three on the stage, the others in front of it.</summary>
public sealed class LayerHomeLegendRankingList : LayerMenuButtons<ModelMenuBase, LayerHomeLegendRankingListButtonId>
{
    private const int TimeReadyToShowMinutes = 30;

    [Scene] public Label? CaptionLabel, ChangeRankingButtonLabel, UnReadyCauseLabel;
    [Scene] public CircularViewerMenu? RankingScrollView;
    [Scene] public UILegendRankingMySeason? MySeasonRanking;
    [Scene] public SceneObject? UnReadyRoot, ChangeSeasonButton;
    [Scene] public RawImage? BannerImage;
    /// <summary>The first three, on the steps of the stage.</summary>
    [Scene] private UILegendRankingItem[] _steps = [];

    public SeasonRecord? CurrentSeason { get; private set; }
    public SeasonRecord? PreviousSeason { get; private set; }
    public bool IsCurrentSeasonDisplayed { get; private set; } = true;
    // Each season is requested only once.
    public GetLegendRankingListResponse? CurrentLegendRankingRespons { get; private set; }
    public GetLegendRankingListResponse? OldLegendRankingResponse { get; private set; }

    private SeasonRecord? Shown => IsCurrentSeasonDisplayed ? CurrentSeason : PreviousSeason;
    private GetLegendRankingListResponse? Known => IsCurrentSeasonDisplayed ? CurrentLegendRankingRespons : OldLegendRankingResponse;
    private string Banner => $"{GameData.FightSeasonIdToAssetBundleName(Shown?.SeasonRewardId ?? 0)},banner_a";

    protected override (CircularViewerScroll? List, LayerHomeLegendRankingListButtonId Row) Rows => (RankingScrollView, default);

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeLegendRankingList>(s, from, "Home_LegendRankingList");
    /// <summary>Shows only one season.</summary>
    public static Answer Open(StateStack s, IOpener from, long seasonId) =>
        WayIn.Screen<LayerHomeLegendRankingList>(s, from, "Home_LegendRankingList", seasonId, false);

    /// <param name="argv">The model, and optionally a season: then only that one is shown.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var isAlone = argv is { Length: > 1 };
        CurrentSeason = isAlone ? GameData.SeasonTable?[(long)argv![1]!] : SeasonHelper.GetCurrentSeasonRecord();
        PreviousSeason = FindPreviousSeason();
        (IsCurrentSeasonDisplayed, CurrentLegendRankingRespons, OldLegendRankingResponse) = (true, null, null);
        GameHelper.SetActive(ChangeSeasonButton, !isAlone && PreviousSeason != null);
        SystemUI.ResetMask();
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(StateLegendRankingView_(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
    }

    /// <summary>The last season that had ended when the current one began.</summary>
    public SeasonRecord? FindPreviousSeason() => Periods.Date(CurrentSeason?.StartDate ?? "") is not { } start ? null
        : (GameData.SeasonTable?.Records ?? []).Where(season => Periods.Date(season.EndDate) <= start).MaxBy(season => Periods.Date(season.EndDate));

    /// <summary>Whether places mean something yet: in the first half hour they don't.</summary>
    public static bool IsReadyToShow(DateTime start) => start.AddMinutes(TimeReadyToShowMinutes) <= Director.CurrentTime;

    private IEnumerator StateLegendRankingView_(StateStack s)
    {
        if (Known == null)
        {
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestGetLegendRankingListApi(level, Shown?.Id ?? 0));
            if (s.Error != 0)
            {
                PushStateClose(s);
                yield return null;
            }

            var answer = GameData.Answer<GetLegendRankingListResponse>();
            if (IsCurrentSeasonDisplayed) CurrentLegendRankingRespons = answer;
            else OldLegendRankingResponse = answer;
        }

        MenuStateDelegates.PushStateBannerLoader(s, Banner, Model!.TextureMap);
        yield return null;
        BannerImage?.Texture = Model!.TextureMap[Banner];
        GameHelper.SetActive(BannerImage, Model!.TextureMap[Banner] != null);
        if (Known is { } known) SetLegendRankingList_(known);
    }

    private void SetLegendRankingList_(GetLegendRankingListResponse response)
    {
        string now = GameData.GetLocalizedText("FIGHTRECEPTION_RANKING_CHANGEBUTTON_NOW_LABEL"),
            old = GameData.GetLocalizedText("FIGHTRECEPTION_RANKING_CHANGEBUTTON_OLD_LABEL");
        ChangeRankingButtonLabel?.Text = IsCurrentSeasonDisplayed ? old : now;
        CaptionLabel?.Text = GameData.GetLocalizedText(Shown?.SeasonNameId);
        MySeasonRanking?.Initialize(Shown, response, Model!.SpritePool);

        var reason = !IsCurrentSeasonDisplayed ? null
            : !IsReadyToShow(Periods.Date(Shown?.StartDate ?? "") ?? default) ? "FIGHTRECEPTION_RANKING_GETTINGREDY"
            : response.LegendRankingList.Length == 0 ? "FIGHTRECEPTION_RANKING_NOTLEGENDRANK" : null;
        GameHelper.SetActive(UnReadyRoot, reason != null);
        UnReadyCauseLabel?.Text = GameData.GetLocalizedText(reason);
        var legends = reason != null ? [] : FindLegendRankingItemRecordList(response);
        for (var i = 0; i < _steps.Length; i++)
        {
            GameHelper.SetActive(_steps[i], i < legends.Count);
            if (i < legends.Count) _steps[i].Setup(legends[i]);
        }

        RankingScrollView?.SetRecords([.. legends.Skip(_steps.Length)]);
        RankingScrollView?.ApplyResetContent();
    }

    /// <summary>The legends of a season. In a past one everybody has the name they had then.</summary>
    private List<LegendRankingItemRecord> FindLegendRankingItemRecordList(GetLegendRankingListResponse response) =>
    [
        .. response.LegendRankingList.Select(entry => IsCurrentSeasonDisplayed && entry.FriendId == gv.Instance?.My?.FriendId
            ? LegendRankingItemRecord.Own(entry.LegendRank, entry.LegendScore, Model!.SpritePool) : new(entry, Model!.SpritePool)),
    ];

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.None: PushStateClickedBars(s); break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
            case ButtonId.ShowRewardList:
                SoundManager.PlayCommon("decide_small");
                LayerHomeRankFightReward.Open(s, this, Shown?.Id ?? 0, LayerHomeRankFightReward.TabPage.RankingReward, Known);
                break;
            case ButtonId.SwitchSeason:
                SoundManager.PlayCommon("select");
                IsCurrentSeasonDisplayed = !IsCurrentSeasonDisplayed;
                s.Push(StateLegendRankingView_(s));
                break;
        }

        return StateStackResult.Yield;
    }
}
