using Nexa;

namespace Client.Scenes.Menus;

/// <summary>One mission's reward, or all of the tab. One that has ended closes the screen.</summary>
public sealed partial class LayerMenuMission
{
    private static bool IsMissionEnded(QuestInfoRecord quest)
    {
        var group = GameData.EventQuestTable?[quest.QuestId]?.EventQuestGroupId;
        var end = quest.QuestType == EventQuest ? GameData.EventQuestGroupTable?.Records.Find(row => row.EventQuestGroupId == group)?.EndDate : GameData.QuestTable?[quest.QuestId]?.EndDate;
        return Periods.Date(end ?? "") < Director.CurrentTime;
    }

    private void PushStateReceiveQuest_(StateStack s, QuestInfoRecord[] quests)
    {
        if (quests.Any(IsMissionEnded)) ShowMissionEndedDialog(s);
        else s.Push(StateReceiveQuestReward_, level => level.Extra = quests.Select(quest => quest.QuestId).ToArray());
    }

    private StateStackResult StateReceiveQuestReward_(StateStack s)
    {
        var ids = (long[])s.Extra!;
        switch (s.Phase++)
        {
            case 0 when Guide.IsStepRunning:
                Guide.HideSubStepInstruction();
                s.Push(StateTutorial_);
                break;
            case 0: break;
            case 1:
                SharedStateDelegates.PushStateRequestReceiveQuestRewardApi(s, ids);
                break;
            case 2 when s.Reply != 0:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            // What yesterday asked for is over. What was earned lies in the presents.
            case 2 when s.Error == 0 && GameData.Answer<ReceiveQuestRewardResponse>()?.ItemTradeList is [] && MenuStateDelegates.PushStateServerDateChangedSequence(s): break;
            case 2:
                if (s.Error == 0) ShowItemDialog(s, ids, "HOME_QUEST_DIALOG_TITLE_MISSION_RECEIVE_SUCCESS", "HOME_QUEST_DIALOG_BODY_RECEIVE_SUCCESS", isBlackFrame: false);
                break;
            default:
                SetMissionList(Tabs);
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private void ShowMissionEndedDialog(StateStack s)
    {
        PushStateTransitionOutAnimation(s, Move, isPullLayer: true);
        Say(s, "HOME_QUEST_DIALOG_TITLE_QUEST_ENDED", "HOME_QUEST_DIALOG_BODY_QUEST_ENDED");
    }
}
