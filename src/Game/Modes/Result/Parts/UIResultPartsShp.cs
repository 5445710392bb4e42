using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>Season points: what this fight was worth, the way to the next reward, and the rewards that it has reached.</summary>
public sealed class UIResultPartsShp : Component
{
    private const float Rolls = 0.6f;
    /// <summary>The turn from which a fight pays: a player who gives up earlier gets nothing.</summary>
    public const int NEED_FIGHT_COUNT = 4;

    [Scene] private Label? _acquisitionShp, _userTotalShp;
    [Scene] private ScrollArea? _seasonShpReward;
    [Scene] private SceneObject? _seasonShpRewardNode, _emptyTrack;
    [Scene] private ResultReward? _reward;

    private LayerFightResultTop _screen = null!;
    private SeasonTrack _track = new([]);
    private UISeasonShpRewardItem[] _seasonShpRewardNodeList = [];
    private long _acquisitionShpCount, _before, _after;
    private int _taken;

    public void SetUp(LayerFightResultTop screen)
    {
        _screen = screen;
        _after = gv.Instance?.My?.Shp ?? 0;
        _acquisitionShpCount = Earned(screen);
        // The points shown last may belong to another season, or already include this fight's: after a lost answer a login has told them.
        _before = Math.Min(gv.Instance?.DisplayShp ?? 0, Math.Max(0, _after - _acquisitionShpCount));
        _track = SeasonTrack.Of(gv.Instance?.SeasonId ?? 0, _before, _after);
        _taken = _track.Next(_before);
        GameHelper.SetActive(_emptyTrack, _track.Steps.Count == 0);
        GameHelper.SetActive(_reward, false);
        _seasonShpRewardNodeList = [.. _track.Steps.Select(step =>
        {
            var node = World.Copy(_seasonShpRewardNode!, _seasonShpReward!.Content).Get<UISeasonShpRewardItem>()!;
            GameHelper.SetActive(node, true);
            node.Setup(new(step), screen.Model!.GetItemKit(), () => screen.ShowItem((int)GameData.ItemObjectIdToItemType(step.ItemId), step.ItemId));
            return node;
        })];
        Show(0, _before);
    }

    /// <summary>The digits and the gauge move together.</summary>
    public IEnumerator StartAcquisitionShpCountUp()
    {
        _screen.Pace.Begin();
        yield return _screen.Pace.Count(Rolls, t => Show((long)(_acquisitionShpCount * (double)t), _before + (long)((_after - _before) * (double)t)));
    }

    /// <summary>Presents each reward that was reached on the way.</summary>
    public IEnumerator StartRewardAcquisitionEffect()
    {
        for (var reached = _track.Next(_after); _taken < reached;)
        {
            var step = _track.Steps[_taken++];
            if (_reward != null) yield return _reward.Show(_screen, step.ItemId, step.Count, step: _taken - 1);
            Show(_acquisitionShpCount, _after);
        }
    }

    private static long Earned(LayerFightResultTop screen)
    {
        var answer = screen.Answer;
        var ranEarly = !screen.Settings.IsQuickFight && screen.Record.isRetire && Math.Min(screen.Record.turnCount, answer.Turn) < NEED_FIGHT_COUNT;
        return ranEarly ? 0 : answer.FightSHP + answer.SpBonusSHP;
    }

    private void Show(long gain, long total)
    {
        _acquisitionShp?.Text = $"+{gain:N0}";
        _userTotalShp?.Text = GameData.GetLocalizedText("FIGHT_RESULT_SHP_TOTAL", $"{total:N0}");
        var next = _track.Next(total);
        foreach (var (i, node) in _seasonShpRewardNodeList.Index())
        {
            (node.Record.IsReached, node.Record.IsAcquired, node.Record.IsNextAcquisition) = (i < next, i < _taken, i == next);
            node.Show();
        }

        if (next >= _seasonShpRewardNodeList.Length)
        {
            MoveContentPosition(_seasonShpRewardNodeList.Length - 1);
            return;
        }

        var (left, done) = _track.At(total);
        _seasonShpRewardNodeList[next].ShowWay(left, done);
        MoveContentPosition(next);
    }

    /// <summary>Moves the next step to the middle, if the track is long enough.</summary>
    private void MoveContentPosition(int step)
    {
        if (_seasonShpReward == null || step < 0) return;
        var content = _seasonShpReward.Content!;
        var room = (_seasonShpReward.Viewport != null ? _seasonShpReward.Viewport : _seasonShpReward.Transform).Size.X;
        var length = UISeasonShpRewardItem.NORMAL_NODE_WIDTH * (_seasonShpRewardNodeList.Length - 1) + UISeasonShpRewardItem.NEXT_NODE_WIDTH;
        var middle = step * UISeasonShpRewardItem.NORMAL_NODE_WIDTH + UISeasonShpRewardItem.NEXT_NODE_WIDTH / 2;
        content.AnchoredPosition = content.AnchoredPosition with { X = -Math.Clamp(middle - room / 2, 0, Math.Max(0, length - room)) };
    }
}
