using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

internal static class ProgressDeeds
{
    [Deed] private static void GetQuestList(StateStack s) => SharedStateDelegates.PushStateRequestGetQuestListApi(s);

    [Deed(trades: true)]
    private static void ReceiveQuestReward(StateStack s) =>
        SharedStateDelegates.PushStateRequestReceiveQuestRewardApi(
            s, [Wishes.Of(Me.UserQuestList?.Select(quest => quest.QuestId)), Wishes.Of(Me.UserQuestList?.Select(quest => quest.QuestId))]);

    [Deed(trades: true)]
    private static void UpgradeFG(StateStack s)
    {
        // After a level-up, home learns which characters have arrived.
        SharedStateDelegates.PushStateRequestSyncHomeApi(s, true);
        SharedStateDelegates.PushStateRequestUpgradeFGApi(s);
    }

    [Deed(trades: true)]
    private static void StartStory(StateStack s) =>
        SharedStateDelegates.PushStateRequestStartStoryApi(s, Wishes.Of(Me.UserStoriesList?.Select(story => story.StoryId)));
    [Deed(trades: true)]
    private static void UpdateTutorialStep(StateStack s) =>
        SharedStateDelegates.PushStateRequestUpdateTutorialStepApi(s, Me.My!.TutorialStep | 1L << Wishes.Number(20));
    [Deed] private static void CheckNewStory(StateStack s) => SharedStateDelegates.PushStateRequestCheckNewStoryApi(s);
}
