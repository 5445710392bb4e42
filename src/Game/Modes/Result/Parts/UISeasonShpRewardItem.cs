using Client.DataModel.Tables;
using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>A step of the season's track, and how far the player is.</summary>
public sealed class SeasonShpRewardRecord(ShpRewardGroupRecord step)
{
    public long ItemId => step.ItemId;
    public int ItemNum => step.Count;
    public long BorderShp => step.Points;
    /// <summary>The player has the step's points.</summary>
    public bool IsReached { get; set; }
    /// <summary>The reward has been presented.</summary>
    public bool IsAcquired { get; set; }
    /// <summary>This is the next step.</summary>
    public bool IsNextAcquisition { get; set; }
}

/// <summary>A step on the screen. The next one is large and has the gauge.</summary>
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

    public SeasonShpRewardRecord Record { get; private set; } = null!;

    public void Setup(SeasonShpRewardRecord step, ItemKit? kit, Action tapped)
    {
        (Record, _tapped) = (step, tapped);
        _rewardItemIcon?.Setup(step.ItemId, kit);
        _nextRewardItemIcon?.Setup(step.ItemId, kit);
        _needShpCount?.Text = $"{step.BorderShp:N0}";
        var count = step.ItemNum > 1 ? $"{step.ItemNum:N0}" : "";
        _rewardItemCount?.Text = count;
        _nextRewardItemCount?.Text = count;
    }

    /// <summary>Updates the step when the record has changed.</summary>
    public void Show()
    {
        var width = Record.IsNextAcquisition ? NEXT_NODE_WIDTH : NORMAL_NODE_WIDTH;
        if (Transform.Size.X != width) Transform.Resize(width, Transform.Size.Y);
        GameHelper.SetActive(_rewardItemObjectRoot, !Record.IsNextAcquisition);
        GameHelper.SetActive(_nextRewardObjectRoot, Record.IsNextAcquisition);
        GameHelper.SetActive(_rewardGetIcon, Record.IsAcquired);
        _thread?.Color = Record.IsReached ? Gold : Violet;
        _knot?.Color = Record.IsReached ? Gold : Violet;
    }

    public void ShowWay(long left, float done)
    {
        _gauge?.SetValue(done);
        _leftLabel?.Text = GameData.GetLocalizedText("FIGHT_RESULT_SHP_REWAED_NEED_SHP_COUNT", $"{left:N0}");
    }

    [SceneCall] private void OnClickedEvent() => _tapped?.Invoke();
}
