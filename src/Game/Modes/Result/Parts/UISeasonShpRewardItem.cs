using Client.DataModel.Tables;
using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>A step of the season's track. The next one is large and has the gauge.</summary>
public sealed class UISeasonShpRewardItem : Component
{
    public const float NORMAL_NODE_WIDTH = 100, NEXT_NODE_WIDTH = 260;

    private static readonly Color Gold = new(0.97f, 0.72f, 0.28f), Violet = new(0.42f, 0.27f, 0.5f);

    [Scene] private SceneObject? _rewardItemObjectRoot, _nextRewardObjectRoot, _rewardGetIcon;
    [Scene] private UIItemThumbnail? _rewardItemIcon, _nextRewardItemIcon;
    [Scene] private Label? _needShpCount, _rewardItemCount, _nextRewardItemCount, _leftLabel;
    [Scene] private Image? _thread, _knot;
    [Scene] private UIGauge? _gauge;

    private Action? _tapped;

    public void Setup(ShpRewardGroupRecord step, ItemKit? kit, Action tapped)
    {
        _tapped = tapped;
        _rewardItemIcon?.Setup(step.ItemId, kit);
        _nextRewardItemIcon?.Setup(step.ItemId, kit);
        _needShpCount?.Text = $"{step.Points:N0}";
        var count = step.Count > 1 ? $"{step.Count:N0}" : "";
        _rewardItemCount?.Text = count;
        _nextRewardItemCount?.Text = count;
    }

    /// <param name="isPassed">Its points are there.</param>
    /// <param name="isTaken">The player has seen what it was.</param>
    /// <param name="isNext">The way leads to it.</param>
    public void Show(bool isPassed, bool isTaken, bool isNext)
    {
        var width = isNext ? NEXT_NODE_WIDTH : NORMAL_NODE_WIDTH;
        if (Transform.Size.X != width) Transform.Resize(width, Transform.Size.Y);
        GameHelper.SetActive(_rewardItemObjectRoot, !isNext);
        GameHelper.SetActive(_nextRewardObjectRoot, isNext);
        GameHelper.SetActive(_rewardGetIcon, isTaken);
        _thread?.Color = isPassed ? Gold : Violet;
        _knot?.Color = isPassed ? Gold : Violet;
    }

    public void ShowWay(long left, float done)
    {
        _gauge?.SetValue(done);
        _leftLabel?.Text = GameData.GetLocalizedText("FIGHT_RESULT_SHP_REWAED_NEED_SHP_COUNT", $"{left:N0}");
    }

    [SceneCall] private void OnClickedEvent() => _tapped?.Invoke();
}
