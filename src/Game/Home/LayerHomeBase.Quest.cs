using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>One line at the top of each tab: what is worth doing next.</summary>
public abstract partial class LayerHomeBase
{
    private const int Recommended = 1;

    private static gv.UserQuest[] RecommendedQuests => [.. (gv.Instance?.UserQuestList ?? []).Where(quest => quest.QuestType == Recommended)];

    /// <summary>The player's own list tells it: no call is needed.</summary>
    public void GetRecommendedQuest()
    {
        var quests = RecommendedQuests;
        var next = quests.Where(quest => !quest.IsClear).MinBy(quest => quest.QuestId);
        Model!.SetRecommendedQuestName(
            next != null ? GameData.QuestTable?[next.QuestId] is { } row ? GameData.GetQuestCondition(row) : ""
            : GameData.GetLocalizedText(quests.Length > 0 ? "HOME_EMPTY_NOT_CLEARED_RECOMMENDED_QUEST" : "HOME_EMPTY_RECOMMENDED_QUEST"));
        SetRecommendedQuest();
    }

    public void SetRecommendedQuest() => NextQuest?.Setup(Model!.RecommendedQuestName, RecommendedQuests.Length > 0);

    /// <summary>The line changes when the answer is there.</summary>
    public void PushStateGetRecommendedQuest(StateStack s) => Model!.Reader.Ask(HomeTopic.Quests);
}
