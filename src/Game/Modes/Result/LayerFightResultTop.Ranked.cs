using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Client.Scenes.Parcels;
using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>Ranked fights and those of a tournament: the rank, the clan, the season.</summary>
public sealed partial class LayerFightResultTop
{
    [Scene] private SceneObject? _resultPartsRank, _resultPartsClan;

    private IEnumerator StateShowRankFightResult_(StateStack s)
    {
        var rank = Part<UIResultPartsRank>(_resultPartsRank);
        rank.SetUp(this);
        var clan = Part<UIResultPartsClan>(_resultPartsClan);
        clan.SetUp(this);
        yield return rank.ShowRankPoint();
        var ways = RankWay.Of(Answer.BeforeRank, Answer.BeforeRankPoint, Answer.Rank, Answer.RankPoint);
        yield return rank.StartRankPointGaugeEffect(ways[0]);
        if (ways.Length > 1)
        {
            yield return StateShowRankUpEffectResult_();
            yield return CoLegendReward(s);
            yield return rank.StartRankPointGaugeEffect(ways[1]);
        }

        if (rank.IsStartRankUpFight) yield return StateShowRankUpFightEffectResult_();
        yield return clan.UpdateClanExp();
        yield return CoWaitForButton(s, FightResultButtonId.OkButton);

        GameHelper.SetActive(clan, false);
        ShowOpponent();
        yield return CoSeasonPoints();
        yield return CoNextFight(s);
    }

    private IEnumerator StateShowShopTournamentResult_(StateStack s)
    {
        var clan = Part<UIResultPartsClan>(_resultPartsClan, alone: true);
        clan.SetUp(this);
        yield return clan.UpdateClanExp();
        yield return CoWaitForButton(s, FightResultButtonId.OkButton);
        GameHelper.SetActive(clan, false);
        ShowOpponent();
        yield return CoSeasonPoints(alone: true);
        yield return CoWaitForButton(s, FightResultButtonId.OkButton);
    }

    /// <summary>Shows a new rank until the player taps.</summary>
    private IEnumerator StateShowRankUpEffectResult_()
    {
        var isStage = Answer.BeforeRank == RankWay.Legend;
        var note = isStage ? $"{RankName} {GameData.LegendRankStageNumberByPoint(Answer.RankPoint)}" : RankName;
        var title = GameData.GetLocalizedText(isStage ? "FIGHT_RESULT_LEGEND_STAGE_REWARD_DIALOG_TITLE" : "FIGHT_RESULT_RANK_UP");
        return RiseOf(null, 0, title, note, Answer.Rank, Answer.RankPoint, stays: true);
    }

    /// <summary>Shows that a single fight stands between the player and the next rank.</summary>
    private IEnumerator StateShowRankUpFightEffectResult_()
    {
        var next = Math.Min(Answer.Rank + 1, RankWay.Legend);
        var note = GameData.GetLocalizedText("FIGHT_RESULT_PROMOTION_WIN", GameData.RankNoToRankName(next));
        return RiseOf(null, 0, GameData.GetLocalizedText("FIGHT_RESULT_PROMOTION"), note, next, 0, stays: true);
    }

    private string RankName => GameData.RankNoToRankName(Answer.Rank) ?? "";

    /// <summary>Shows an emblem that rises in the same way as a friend.</summary>
    public IEnumerator RiseOf(Sprite? emblem, int level, string title, string note, int rank = -1, long points = 0, bool stays = false) =>
        _bondsLevelUpEffect == null ? Nothing() : _bondsLevelUpEffect.Show(this, emblem, level, title, note, rank, points, stays);

    /// <summary>Shows the reward of a stage: each new stage of the highest rank has its own.</summary>
    private IEnumerator CoLegendReward(StateStack s)
    {
        if (Answer.BeforeRank != RankWay.Legend) yield break;
        var stage = GameData.LegendRankStageNumberByPoint(Answer.RankPoint);
        var things = GetLegendStageRewardGroupRecord(gv.Instance?.SeasonId ?? 0, stage);
        if (things.Count == 0) yield break;
        LayerMenuItemDialog.Open(s, this, [.. things.Select(thing => new ItemDialogRecord(new ModelItem(thing.ItemId, thing.Count)))], new()
        {
            Title = GameData.GetLocalizedText("FIGHT_RESULT_LEGEND_STAGE_REWARD_DIALOG_TITLE"),
            Body = GameData.GetLocalizedText("FIGHT_RESULT_LEGEND_STAGE_REWARD_DIALOG_TEXT", stage),
            BackKey = DialogButtonId.Button1,
            Buttons = [GameData.GetLocalizedText("FIGHT_RESULT_LEGEND_STAGE_REWARD_DIALOG_BUTTON_LABEL")],
        }, isBlack: true);
        yield return null;
    }

    /// <summary>The rewards of a stage: none without a season, or for a stage that pays nothing.</summary>
    public static List<LegendRewardGroupRecord> GetLegendStageRewardGroupRecord(long seasonId, int stage)
    {
        var season = GameData.SeasonTable?[seasonId]?.SeasonRewardId;
        var group = GameData.SeasonRewardTable?.Records.Find(row => row.SeasonRewardId == season)?.LegendRewardGroupId;
        return group == null ? [] : [.. GameData.LegendRewardGroupTable!.Records.Where(row => row.LegendRewardGroupId == group && row.EndStage == stage)];
    }

    /// <summary>Goes back, or into the next search: with the same deck, or another one.</summary>
    private IEnumerator CoNextFight(StateStack s)
    {
        var canGoOn = World.Has(MenuDefines.GetMenuSceneNames(MenuScenes.FightReception));
        FightResultButtonId[] ways = canGoOn
            ? [FightResultButtonId.OkButton, FightResultButtonId.RankResultDeckSelect, FightResultButtonId.RankResultRetry]
            : [FightResultButtonId.OkButton];
        yield return CoWaitForButton(s, ways);
        var button = Model!.ClickedId;
        if (button == FightResultButtonId.OkButton) yield break;
        gv.Instance?.ModifyDisplayShp();
        MenuStateDelegates.PushStateMenuScenesTransition(
            s, MenuScenes.FightReception, new(new RetryFightParcel(Type, Settings.P1!.DeckId, button == FightResultButtonId.RankResultDeckSelect)));
        if (button == FightResultButtonId.RankResultRetry) MenuStateDelegates.PushStateSeasonChange(s);
        yield return null;
    }

    private static IEnumerator Nothing()
    {
        yield break;
    }
}
