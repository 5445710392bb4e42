using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>One line at the top of each tab: what is worth doing next.</summary>
public abstract partial class LayerHomeBase
{
    private const int Recommended = 1, Daily = 2;

    private static gv.UserQuest[] RecommendedQuests => [.. (gv.Instance?.UserQuestList ?? []).Where(quest => quest.QuestType == Recommended)];

    /// <summary>
    /// For a player who has no grade left to climb, the line shows missions and presents instead:
    /// their text, their number, and the button that leads there.
    /// </summary>
    private static (string Text, long Count, string Button)? Elsewhere
    {
        get
        {
            var missions = (gv.Instance?.UserQuestList ?? []).FindAll(quest => quest.QuestType != Recommended);
            // The line shows the same number as the button, unless there is no room for any of the presents.
            var presents = gv.Instance?.My?.PresentCount ?? 0;
            (string Text, long Count, string Button)[] all =
            [
                ("HOME_WAITING_REWARDS", missions.Count(quest => quest is { IsClear: true, IsReceived: false }), "Mission"),
                ("HOME_WAITING_PRESENTS", presents > HomeBoard.Current.PresentsWithoutRoom.Count ? presents : 0, "PresentBox"),
                ("HOME_WAITING_MISSIONS", missions.Count(quest => quest is { QuestType: Daily, IsClear: false }), "Mission"),
            ];
            return all.Cast<(string Text, long Count, string Button)?>().FirstOrDefault(way => way!.Value.Count > 0);
        }
    }

    /// <summary>The button that a tap on the line triggers.</summary>
    protected static string NextButton => RecommendedQuests.Length == 0 && Elsewhere is { } way ? way.Button : "NextQuest";

    /// <summary>Shows the next quest. It is in the player's own list: no call is needed.</summary>
    public void GetRecommendedQuest()
    {
        var quests = RecommendedQuests;
        var next = quests.Where(quest => !quest.IsClear).MinBy(quest => quest.QuestId);
        Model!.SetRecommendedQuestName(
            next != null ? GameData.QuestTable?[next.QuestId] is { } row ? GameData.GetQuestCondition(row) : ""
            : quests.Length > 0 ? GameData.GetLocalizedText("HOME_EMPTY_NOT_CLEARED_RECOMMENDED_QUEST")
            : Elsewhere is { } way ? GameData.GetLocalizedText(way.Text, way.Count)
            : GameData.GetLocalizedText("HOME_EMPTY_RECOMMENDED_QUEST"));
        SetRecommendedQuest();
    }

    public void SetRecommendedQuest() =>
        NextQuest?.Setup(Model!.RecommendedQuestName, RecommendedQuests.Length > 0 || Elsewhere != null, NextButton == "PresentBox");

    /// <summary>Requests the quests. The line changes when the answer has arrived.</summary>
    public void PushStateGetRecommendedQuest(StateStack s) => Model!.Reader.Ask(HomeTopic.Quests);
}
