using Client.Scenes.Menus;
using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>What a ranked fight did to the rank: points won or lost, and the way to the next one.</summary>
public sealed class UIResultPartsRank : Component
{
    private const float Apart = 0.2f, Rolls = 0.6f;

    [Scene] private RankStar? _emblem;
    [Scene]
    private Label? _rankLabel, _leftLabel, _rankUpUserPoint, _fightResultWinPoint, _fightResultLosePoint,
        _fightResultBonusPoint, _rankFightWinningStreakCount, _rankUpFightBattleCount;
    [Scene] private SceneObject? _fightResultWinRoot, _fightResultLoseRoot, _fightResultBonusRoot, _rankFightWinningStreakRoot, _rankUpFightResultRoot;
    [Scene] private UIGauge? _rankPointGauge;

    private LayerFightResultTop _screen = null!;

    /// <summary>Points alone aren't enough any more: some ranks require a promotion fight as well.</summary>
    public bool IsRankUpFight { get; private set; }
    /// <summary>This fight has opened the promotion fight.</summary>
    public bool IsStartRankUpFight { get; private set; }

    private ResultFightResponse Answer => _screen.Answer;

    public void SetUp(LayerFightResultTop screen)
    {
        _screen = screen;
        var stays = Answer.Rank == Answer.BeforeRank;
        IsStartRankUpFight = stays && Answer.RankUpFight == 2;
        IsRankUpFight = stays && Answer.RankUpFight == 1;
        GameHelper.SetActive(_fightResultWinRoot, false);
        GameHelper.SetActive(_fightResultLoseRoot, false);
        GameHelper.SetActive(_fightResultBonusRoot, false);
        GameHelper.SetActive(_rankFightWinningStreakRoot, Answer.RankStreaks > 1);
        _rankFightWinningStreakCount?.Text = GameData.GetLocalizedText("FIGHT_RESULT_STREAK", Answer.RankStreaks);
        GameHelper.SetActive(_rankUpFightResultRoot, IsRankUpFight || IsStartRankUpFight);
        _rankUpFightBattleCount?.Text = GameData.GetLocalizedText("FIGHT_RESULT_PROMOTION_LEFT", Answer.RankUpFight);
        Show(RankWay.Of(Answer.BeforeRank, Answer.BeforeRankPoint, Answer.Rank, Answer.RankPoint)[0], 0);
    }

    /// <summary>The points won or lost. A player never loses more than they had.</summary>
    public static long Change(ResultFightResponse answer) =>
        answer.RankPointBase > 0 || answer.Rank > answer.BeforeRank
            ? answer.RankPointBase
            : Math.Max(answer.RankPointBase, -(answer.BeforeRankPoint % RankWay.RANK_UP_NEED_POINT));

    public IEnumerator ShowRankPoint()
    {
        var (change, bonus) = (Change(Answer), Answer.RankPointStreakBonus + Answer.RankPointRankBonus);
        _screen.Pace.Begin();
        if (change != 0)
        {
            _fightResultWinPoint?.Text = $"+{change}";
            _fightResultLosePoint?.Text = $"{change}";
            Press(change > 0 ? _fightResultWinRoot : _fightResultLoseRoot, 0);
            yield return _screen.Pace.Wait(Apart);
        }

        if (change <= 0 || bonus <= 0) yield break;
        _fightResultBonusPoint?.Text = GameData.GetLocalizedText("FIGHT_RESULT_BONUS", bonus);
        Press(_fightResultBonusRoot, 1);
        yield return _screen.Pace.Wait(Apart);
    }

    public IEnumerator StartRankPointGaugeEffect(RankWay way)
    {
        _screen.Pace.Begin();
        Show(way, 0);
        if (way.From != way.To) yield return _screen.Pace.Count(Rolls, t => Show(way, t));
    }

    private void Show(RankWay way, float t)
    {
        var points = way.From + (way.To - way.From) * t;
        _emblem?.Show(_screen.Model!.SpritePool, way.Rank, way.Points);
        _rankLabel?.Text = GameData.RankNoToRankName(way.Rank) ?? "";
        _leftLabel?.Text = Answer.RankUpFight > 0 ? "" : GameData.WayToNextRank(way.Rank, way.Points, RankWay.RANK_UP_NEED_POINT - (int)points);
        _rankUpUserPoint?.Text = $"{(int)points}";
        _rankPointGauge?.SetValue(points / RankWay.RANK_UP_NEED_POINT);
    }

    private void Press(SceneObject? badge, int step)
    {
        GameHelper.SetActive(badge, true);
        _screen.Pace.Play("active_star", step);
        if (badge != null) _screen.Pace.Move(Apart, t => badge.Transform.LocalScale = new(1.8f - 0.8f * t), Ease.InCubic);
    }
}
