using Nexa;

namespace Client.Scenes.Menus;

/// <summary>The server is informed before a story begins: if the game breaks off in the middle, the story counts as read.</summary>
public static class EventStories
{
    /// <summary>Without a story if the server refuses; after the event's end the player is sent home.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="model">The event's.</param>
    /// <param name="storyId">The story.</param>
    /// <param name="isFirst">The story begins by itself.</param>
    /// <param name="cutIn">Runs when the server has agreed, before the screen changes.</param>
    public static void PushStatePlay(StateStack s, ModelEvent model, long storyId, bool isFirst = false, IEnumerator? cutIn = null) =>
        s.Push(StateCompleteStory_(s, model, storyId, isFirst, cutIn));

    private static IEnumerator StateCompleteStory_(StateStack s, ModelEvent model, long storyId, bool isFirst, IEnumerator? cutIn)
    {
        yield return MenuStateDelegates.CoRequest(s, level => model.PushStateCompleteStory(level, storyId));
        var error = (ErrorCode)s.Error;
        if (error is ErrorCode.Already_Finished_Season_Event or ErrorCode.Already_Finished_Clan_Event) EventDoor.PushStateLeave(s, model);
        if (error != 0) yield break;
        // The album now has one page more than in the last answer.
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetStoryAlbumList);
        if (cutIn != null) yield return cutIn;
        var story = model.CreateStory(storyId, isFirst);
        model.UpdateStoryInfoRecord(storyId, true);
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, new(story), TransitionCheck.AssetBundle, showUnitLoading: false);
        yield return null;
    }

    /// <summary>The reward for hearing a story for the first time.</summary>
    public static void PushStateThanks(StateStack s, IOpener from, long item, int count)
    {
        var texts = new DialogTexts
        {
            Title = GameData.GetLocalizedText("SEASON_EVENT_STORY_REWARD_DIALOG_TITLE"),
            Body = GameData.GetLocalizedText("SEASON_EVENT_STORY_REWARD_DIALOG_BODY"),
            BackKey = DialogButtonId.Button1,
            Buttons = [GameData.GetLocalizedText("SEASON_EVENT_STORY_REWARD_DIALOG_OK")],
        };
        LayerMenuItemDialog.Open(s, from, [new(new ModelItem(item, count))], texts);
    }
}
