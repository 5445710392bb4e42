using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

public sealed class UIShpRewardItem : CircularEntityMenu
{
    [Scene] private Label? _needCount, _shpRewardItemNameLabel, _shpRewardItemCountLabel, _nextLabel;
    [Scene] private UIItemThumbnail? _rewardItemThumbnail;
    [Scene] private SceneObject? _achievedRoot, _reccomendRoot;
    [Scene] private UIGauge? _gauge;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ShpRewardRecord step) return;
        if (step.ModelRewardList.FirstOrDefault() is { } reward)
        {
            _shpRewardItemNameLabel?.Text = reward.Name;
            _shpRewardItemCountLabel?.Text = GameData.GetLocalizedTextWithFormat("MULTIPLE_ITEM", reward.Count);
            _rewardItemThumbnail?.Setup(reward, step.ItemKit, () => step.ItemDetailEvent(reward.ObjectId));
        }

        _needCount?.Text = step.IsNext ? GameData.GetLocalizedText("FIGHT_RESULT_SHP_REWAED_NEED_SHP_COUNT", $"{step.Way.Left:N0}") : $"{step.NeedCount:N0}";
        _nextLabel?.Text = step.IsRepeat
            ? GameData.GetLocalizedText("FIGHT_RESULT_REPEAT_REWARD_BORDER_LABEL", $"{ShpRewardGroupTable.Again:N0}")
            : GameData.GetLocalizedText("HOME_SHPREWARD_NEXT");
        _gauge?.SetValue(step.Way.Done);
        GameHelper.SetActive(_achievedRoot, step.IsAchieved);
        GameHelper.SetActive(_reccomendRoot, step.IsRecommend && !step.IsAchieved);
    }

    public override void Reset()
    {
        base.Reset();
        _rewardItemThumbnail?.Reset();
    }
}
