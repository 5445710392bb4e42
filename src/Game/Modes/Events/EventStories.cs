using Nexa;

namespace Client.Scenes.Menus;

/// <summary>The server hears of a story before it's told: whoever is thrown out in the middle has read it.</summary>
public static class EventStories
{
    /// <summary>Ends without a story when the server refuses: after the event's end at home.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="model">The event's.</param>
    /// <param name="storyId">The story.</param>
    /// <param name="isFirst">It begins by itself.</param>
    /// <param name="cutIn">Runs when the server has agreed, before one leaves.</param>
    public static void PushStatePlay(StateStack s, ModelEvent model, long storyId, bool isFirst = false, IEnumerator? cutIn = null) => s.Push(StateCompleteStory_(s, model, storyId, isFirst, cutIn));

    private static IEnumerator StateCompleteStory_(StateStack s, ModelEvent model, long storyId, bool isFirst, IEnumerator? cutIn)
    {
        yield return MenuStateDelegates.CoRequest(s, level => model.PushStateCompleteStory(level, storyId));
        var error = (ErrorCode)s.Error;
        if (error is ErrorCode.Already_Finished_Season_Event or ErrorCode.Already_Finished_Clan_Event) EventDoor.PushStateLeave(s, model);
        if (error != 0) yield break;
        // The album has a page more than it told.
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetStoryAlbumList);
        if (cutIn != null) yield return cutIn;
        model.UpdateStoryInfoRecord(storyId, true);
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, new(model.CreateStory(storyId, isFirst)), TransitionCheck.AssetBundle, showUnitLoading: false);
        yield return null;
    }
}
