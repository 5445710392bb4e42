using Client.DataModel.Tables;
using Client.Scenes.FightResult;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerMenuShpRewardListButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuShpRewardListButtonId { None, Close, Help, ItemDetail }

/// <summary>The season's rewards: each step is paid as soon as it is reached, so there is nothing to take here.</summary>
public sealed class LayerMenuShpRewardList : LayerQuestListBase<LayerMenuShpRewardListButtonId>
{
    private const int AboutSeasonPoints = 1006;

    [Scene] private RawImage? _bannerImage;
    [Scene] private Label? _userShpNum, _seasonRemainingPeriodLabel;
    [Scene] private CircularViewerMenu? _shpRewardListCircular;

    public SeasonRecord? SeasonRecord { get; private set; }

    private string Banner => $"{GameData.FightSeasonIdToAssetBundleName(SeasonRecord?.SeasonRewardId ?? 0)},banner_c";

    public static Answer Open(StateStack s, IOpener from, ShpRewardParcel parcel) =>
        WayIn.Screen<LayerMenuShpRewardList>(s, from, "Menus_ShpRewardList", parcel);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SeasonRecord = GameData.SeasonTable?[SeasonHelper.GetCurrentSeasonId()];
        Fsm.Init(StateIdle_);
        Guide.SetupStep(TutorialScene.ShpReward);
        if (Guide.IsStepRunning) Fsm.Push(StateTutorial_(Fsm));
        PushStateShow(Fsm);
        Fsm.Push(StateInit_);
        MenuStateDelegates.PushStateBannerLoader(Fsm, Banner, Model!.TextureMap);
        Fsm.Push(StateLegendRankingRequest_(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        _shpRewardListCircular?.ClearRecords();
        SetModel(null);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _shpRewardListCircular?.Tick();
    }

    private void OnClickedItemThumbnail(long itemId) => Clicked.Take(ButtonId.ItemDetail, itemId, Interactable);

    /// <summary>Requests the ranking only because the server records who has looked. The answer is shown elsewhere.</summary>
    private IEnumerator StateLegendRankingRequest_(StateStack s) =>
        MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestGetLegendRankingListApi(level, SeasonRecord?.Id ?? 0));

    private StateStackResult StateInit_(StateStack s)
    {
        s.Pull();
        SystemUI.ResetMask();
        _bannerImage?.Texture = Model!.TextureMap[Banner];
        _userShpNum?.Text = $"{gv.Instance?.My?.Shp ?? 0:#,0}";
        _seasonRemainingPeriodLabel?.Text = SeasonHelper.TimeLeft(SeasonRecord);
        _shpRewardListCircular?.SetRecords(SearchShpRewardListBySeasonId());
        _shpRewardListCircular?.ApplyResetContent();
        return StateStackResult.Yield;
    }

    private List<ShpRewardRecord> SearchShpRewardListBySeasonId()
    {
        var points = gv.Instance?.My?.Shp ?? 0;
        var track = SeasonTrack.Of(SeasonRecord?.Id ?? 0, points, points);
        return [.. ShpRewardRecord.InOrder(track.Steps, points)
            .Select((step, i) => new ShpRewardRecord(
                [new ModelItem(step.Type, step.ItemId, step.Count)], step, i == 0, OnClickedItemThumbnail, Model!.GetItemKit()) { Way = track.At(points) })];
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.None: PushStateClickedBars(s); break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
            case ButtonId.Help:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateShowHelpDialog(s, this, new(AboutSeasonPoints));
                break;
            case ButtonId.ItemDetail:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: false);
                break;
        }

        return StateStackResult.Yield;
    }
}
