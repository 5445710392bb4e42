using Nexa;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerHomeProfilePastAchievementsButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeProfilePastAchievementsButtonId { None, Ranking, Close }

/// <summary>How far the player came in each season. The current one leads to its legends.</summary>
public sealed class LayerHomeProfilePastAchievements : LayerMenuButtons<ModelMenuBase, LayerHomeProfilePastAchievementsButtonId>
{
    [Scene] public Label? BestLegendRank, BestRank;
    [Scene] public CircularViewerMenu? ScrollView;

    protected override (CircularViewerScroll? List, LayerHomeProfilePastAchievementsButtonId Row) Rows =>
        (ScrollView, ButtonId.Ranking);

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeProfilePastAchievements>(s, from, "Home_ProfilePastAchievements");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(StateIdle_);
        PushStateShow(Fsm);
        Fsm.Push(CoGetSeasons(Fsm));
    }

    private IEnumerator CoGetSeasons(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetOldSeasonListApi);
        Show(ProfilePastAchievementsRecord.All(GameData.Answer<GetOldSeasonListResponse>()?.UserSeasonList ?? [], Director.CurrentTime, Model!.SpritePool));
    }

    private void Show(ProfilePastAchievementsRecord[] seasons)
    {
        ScrollView?.SetRecords(seasons);
        BestLegendRank?.Text = ProfilePastAchievementsRecord.BestPlace(seasons) is { } place
            ? GameData.GetLocalizedTextWithFormat("HOME_PROFILE_BEST_SEASON_RANK", place.BestLegendRank, place.SeasonName)
            : "–";
        BestRank?.Text = ProfilePastAchievementsRecord.Highest(seasons) is { } best
            ? GameData.GetLocalizedTextWithFormat(
                "HOME_PROFILE_BEST_RANK", ProfilePastAchievementsRecord.RankName(best.BestRank, best.RankPoint), best.RankPoint, best.SeasonName)
            : "–";
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                PushStateClose(s);
                break;
            case ButtonId.Ranking when ScrollView!.GetRecordAt(ScrollView.SelectedIndex) is ProfilePastAchievementsRecord season:
                SoundManager.PlayCommon("decide_small");
                LayerHomeLegendRankingList.Open(s, this, season.SeasonId);
                break;
            default: PushStateClickedBars(s); break;
        }

        return StateStackResult.Yield;
    }
}
