namespace Client.Scenes.Menus;

/// <summary>The server hears of a story before it's told: whoever is thrown out in the middle has read it.</summary>
public static class EventStories
{
    private const float Quick = 0.05f;

    /// <summary>Ends without a story when the server refuses.</summary>
    public static void PushStatePlay(StateStack s, ModelEvent model, long storyId, bool isFirst = false) => s.Push(CoPlay(s, model, storyId, isFirst));

    private static IEnumerator CoPlay(StateStack s, ModelEvent model, long storyId, bool isFirst)
    {
        model.PushStateCompleteStory(s, storyId);
        yield return null;
        var (reply, error) = (s.Reply, s.Error);
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        if (reply != 0 || error != 0) yield break;
        model.UpdateStoryInfoRecord(storyId, true);
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, Quick, 0, null, new(model.CreateStory(storyId, isFirst)), true, false, TransitionCheck.AssetBundle);
        yield return null;
    }
}
