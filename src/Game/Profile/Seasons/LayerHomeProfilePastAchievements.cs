using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerHomeProfilePastAchievementsButtonId { None, Ranking, Close }

/// <summary>How far the player came in each season. The one that runs leads to its legends.</summary>
public sealed class LayerHomeProfilePastAchievements : LayerMenuBase<ModelMenuBase>
{
    private const float Seconds = 0.15f;

    private readonly Clicked<LayerHomeProfilePastAchievementsButtonId> _clicked = new();

    [Scene] public Label? BestLegendRank, BestRank;
    [Scene] public CircularViewerMenu? ScrollView;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _clicked.Clear();
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, Seconds, playSe: true);
        Fsm.Push(StateGetOldSeasonList_);
    }

    public override void Reset()
    {
        base.Reset();
        ScrollView?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        if (ScrollView?.IsSelected == true) _clicked.Take(LayerHomeProfilePastAchievementsButtonId.Ranking, Interactable);
        base.OnTickFrame();
        ScrollView?.Tick();
        _clicked.Clear();
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name, Interactable);

    private StateStackResult StateGetOldSeasonList_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            SharedStateDelegates.PushStateRequestGetOldSeasonListApi(s);
        }
        else if (s.Reply != 0)
        {
            MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
        }
        else
        {
            s.Pull();
            Show(ProfilePastAchievementsRecord.All(GameData.Answer<GetOldSeasonListResponse>()?.UserSeasonList ?? [], Director.CurrentTime, Model!.SpritePool));
        }

        return StateStackResult.Yield;
    }

    private void Show(ProfilePastAchievementsRecord[] seasons)
    {
        ScrollView?.SetRecords(seasons);
        BestLegendRank?.Text = ProfilePastAchievementsRecord.BestPlace(seasons) is { } place ? GameData.GetLocalizedTextWithFormat("HOME_PROFILE_BEST_SEASON_RANK", place.BestLegendRank, place.SeasonName) : "–";
        BestRank?.Text = ProfilePastAchievementsRecord.Highest(seasons) is { } best
            ? GameData.GetLocalizedTextWithFormat("HOME_PROFILE_BEST_RANK", ProfilePastAchievementsRecord.RankName(best.BestRank, best.RankPoint), best.RankPoint, best.SeasonName) : "–";
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (_clicked.Id)
        {
            case LayerHomeProfilePastAchievementsButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
                break;
            case LayerHomeProfilePastAchievementsButtonId.Ranking when ScrollView!.GetRecordAt(ScrollView.SelectedIndex) is ProfilePastAchievementsRecord season:
                SoundManager.PlayCommon("decide_small");
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, HomeBundle, "Home_LegendRankingList", true, true, Model, season.SeasonId, false);
                break;
            default: PushStateClickedBars(s); break;
        }

        return StateStackResult.Yield;
    }
}
