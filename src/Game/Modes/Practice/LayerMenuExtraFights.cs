using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerMenuExtraFightsButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuExtraFightsButtonId { None, Tab1, Tab2, ClanSelect, CloseClanSelect, SelectClan, ItemDetail, SelectEntity, Close }

/// <summary>
/// Lessons and challenges: free fights that pay once. A tap on one starts it, and the next one is highlighted.
/// A player who returns from winning a fight for the first time gets its reward here.
/// </summary>
public abstract class LayerMenuExtraFights : LayerMenuDialogBase
{
    protected readonly Clicked<LayerMenuExtraFightsButtonId> Clicked = new();
    [Scene] private CircularViewerMenu? _viewer;
    [Scene] private Label? _countLabel;

    protected SubScreenParcel? Handle { get; private set; }
    protected List<ExtraFightRecord> Records { get; private set; } = [];

    /// <summary>The fight that the player comes from; 0 for none.</summary>
    protected abstract long ReturnedId { get; }
    protected abstract TutorialScene Lesson { get; }
    protected abstract string RewardTitle { get; }

    private static TutorialManager Guide => TutorialManager.Instance;

    /// <param name="argv">Answer, camera, and the parcel with what sub-dialogs need.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Handle = (SubScreenParcel)argv![2]!;
        Clicked.Clear();
        Fsm.Init(StateIdle_);
        Fsm.Push(StateCheckReward_);
        Guide.SetupStep(Lesson);
        if (Guide.IsStepRunning) Fsm.Push(Guide.CoRunStep(Fsm, this));
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateGetList_(Fsm));
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _viewer?.ClearRecords();
        Records = [];
    }

    public override void OnTickFrame()
    {
        if (_viewer?.IsSelected == true) Clicked.Take(ButtonId.SelectEntity, Interactable);
        base.OnTickFrame();
        _viewer?.Tick();
        Clicked.Clear();
        // Otherwise the screen below would act on this click afterwards.
        Handle?.Header?.ResetClickedId();
    }

    [SceneCall] public override void OnClickedButton(string id) => Clicked.Take(id, Interactable);

    protected abstract IEnumerable<ExtraFightRecord> Read(GetExtraFightListResponse.UserExtraFightListParam[] entries);
    protected virtual bool IsShown(ExtraFightRecord fight) => true;
    /// <summary>Called when the list has been read, before it is shown.</summary>
    protected virtual void OnRead() { }
    protected abstract void PushStateFight(StateStack s, ExtraFightRecord fight);

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.None:
                MenuStateDelegates.PushStateClickedHeader(s, this);
                break;
            case ButtonId.SelectEntity when _viewer!.GetRecordAt(_viewer.SelectedIndex) is ExtraFightRecord fight:
                SoundManager.PlayCommon("select");
                PushStateFight(s, fight);
                break;
            case ButtonId.ItemDetail:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: false);
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                MenuStateDelegates.PushStateFadeOut(s, this, MoveSeconds, isPullLayer: true);
                break;
        }

        return StateStackResult.Yield;
    }

    protected void OnClickedItemThumbnail(long itemId) => Clicked.Take(ButtonId.ItemDetail, itemId, Interactable);

    protected void ShowList()
    {
        var shown = Records.Where(IsShown).ToList();
        var next = shown.Find(fight => !fight.IsClear && fight.Id == ReturnedId) ?? shown.Find(fight => !fight.IsClear);
        foreach (var fight in shown) fight.IsNext = fight == next;
        _viewer?.SetRecords(shown);
        if (next != null) _viewer?.Reveal(next);
        _countLabel?.Text = GameData.GetLocalizedTextWithFormat("EXTRAFIGHT_COUNT", shown.Count(fight => fight.IsClear), shown.Count);
    }

    /// <summary>Starts a fight. The request itself reports a refusal; the player then stays here.</summary>
    protected void PushStateStart(StateStack s, FightType type, ExtraFightRecord fight, SettingData settings) => s.Push(CoStart(s, type, fight, settings));

    private IEnumerator CoStart(StateStack s, FightType type, ExtraFightRecord fight, SettingData settings)
    {
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestStartFightApi(level, type, fight.Id, settings.P1?.DeckId ?? 0));
        if (s.Error != 0) yield break;
        ModelFight.SetSettingData(settings);
        GameData.SetShowRewardInExtraFight(!fight.IsClear);
        Interactable = false;
        MenuStateDelegates.PushStateTransition(s, "Fight");
        yield return null;
    }

    private IEnumerator StateGetList_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetExtraFightListApi);
        Records = [.. Read(s.Error == 0 ? GameData.Answer<GetExtraFightListResponse>()?.UserExtraFightList ?? [] : []).OrderBy(fight => fight.Id)];
        OnRead();
        ShowList();
    }

    private StateStackResult StateCheckReward_(StateStack s)
    {
        s.Pull();
        if (!GameData.ShowRewardInExtraFight || Records.Find(fight => fight.Id == ReturnedId && fight.IsClear) is not { } won) return StateStackResult.Yield;
        GameData.SetShowRewardInExtraFight(false);
        var (body, points) = (GameData.GetLocalizedText("EXTRAFIGHT_REWARD_BODY"), GameData.Answer<ResultFightResponse>()?.FightSHP ?? 0);
        if (points > 0) body += "\n" + GameData.GetLocalizedText("EXTRAFIGHT_REWARD_POINTS", points);
        LayerMenuItemDialog.Open(s, this, [won.ItemDialogRecord, .. SeasonRewards(points)], DialogTexts.ToRead(RewardTitle, body));
        return StateStackResult.Yield;
    }

    /// <summary>These fights have no result screen that would show the steps which their last points have reached.</summary>
    private static IEnumerable<ItemDialogRecord> SeasonRewards(long points)
    {
        var after = gv.Instance?.My?.Shp ?? 0;
        return from step in SeasonTrack.Of(gv.Instance?.SeasonId ?? 0, after - points, after).Steps
               where step.Points > after - points && step.Points <= after
               select new ItemDialogRecord(new ModelItem(step.ItemId, step.Count));
    }
}
