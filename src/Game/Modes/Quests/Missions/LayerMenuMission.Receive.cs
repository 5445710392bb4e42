using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Takes one mission's reward, or all of them from every tab. If all of them have expired, the screen closes.</summary>
public sealed partial class LayerMenuMission
{
    private static bool IsMissionEnded(QuestInfoRecord quest)
    {
        var group = GameData.EventQuestTable?[quest.QuestId]?.EventQuestGroupId;
        var end = quest.IsOfEvent
            ? GameData.EventQuestGroupTable?.Records.Find(row => row.EventQuestGroupId == group)?.EndDate
            : GameData.QuestTable?[quest.QuestId]?.EndDate;
        return Periods.Date(end ?? "") < Director.CurrentTime;
    }

    /// <summary>All waiting rewards, from every tab. Missions that have ended since are left out: with them, the player would lose the others, too.</summary>
    private QuestInfoRecord[] Receivable() =>
        [.. Tabs.SelectMany(tab => CurrentQuestRecordDictionary[tab]).Where(quest => quest.CanReceive && !IsMissionEnded(quest))];

    private void PushStateReceiveQuest_(StateStack s, QuestInfoRecord[] quests)
    {
        if (quests.Length == 0) ShowMissionEndedDialog(s);
        else s.Push(StateReceiveQuestReward_(s, [.. quests.Select(quest => quest.QuestId)]));
    }

    private IEnumerator StateReceiveQuestReward_(StateStack s, long[] ids)
    {
        if (Guide.IsStepRunning)
        {
            Guide.HideSubStepInstruction();
            yield return StateTutorial_(s);
        }

        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestReceiveQuestRewardApi(level, ids));
        if (s.Error == 0 && !IsOver(s))
        {
            ShowItemDialog(
                s, ids.Where(IsReceived), "HOME_QUEST_DIALOG_TITLE_MISSION_RECEIVE_SUCCESS", "HOME_QUEST_DIALOG_BODY_RECEIVE_SUCCESS", isBlackFrame: false);
        }

        yield return null;
        SetMissionList(Tabs);
    }

    /// <summary>Whether a quest was received. The server leaves out those that a new day has ended: their rewards come by letter.</summary>
    private static bool IsReceived(long questId) => gv.Instance?.UserQuestList?.Exists(quest => quest.QuestId == questId && quest.IsReceived) == true;

    /// <summary>Whether a new day has begun: yesterday's missions are over, and the rewards earned are among the letters.</summary>
    private static bool IsOver(StateStack s) =>
        GameData.Answer<ReceiveQuestRewardResponse>()?.ItemTradeList is [] && MenuStateDelegates.PushStateServerDateChangedSequence(s);

    private void ShowMissionEndedDialog(StateStack s)
    {
        PushStateClose(s);
        Say(s, "HOME_QUEST_DIALOG_TITLE_QUEST_ENDED", "HOME_QUEST_DIALOG_BODY_QUEST_ENDED");
    }
}
