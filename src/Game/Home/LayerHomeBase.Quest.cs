using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>One line at the top of each tab: what is worth doing next.</summary>
public abstract partial class LayerHomeBase
{
    private const int Recommended = 1;

    /// <summary>The player's own list tells it: no call is needed.</summary>
    public void GetRecommendedQuest()
    {
        var quests = (gv.Instance?.UserQuestList ?? []).Where(quest => quest.QuestType == Recommended).ToArray();
        var next = quests.Where(quest => !quest.IsClear).MinBy(quest => quest.QuestId);
        Model!.SetRecommendedQuestName(
            next != null ? GameData.QuestTable?[next.QuestId] is { } row ? GameData.GetQuestCondition(row) : ""
            : GameData.GetLocalizedText(quests.Length > 0 ? "HOME_EMPTY_NOT_CLEARED_RECOMMENDED_QUEST" : "HOME_EMPTY_RECOMMENDED_QUEST"));
        NextQuest?.Setup(Model.RecommendedQuestName);
    }

    public void SetRecommendedQuest()
    {
        NextQuest?.Setup(Model!.RecommendedQuestName);
        NextQuest?.SetActive(true);
    }

    /// <summary>The line changes when the answer is there.</summary>
    public void PushStateGetRecommendedQuest(StateStack s) => Model!.Reader.Ask(HomeTopic.Quests);
}
