using Nexa;

namespace Client.Scenes.Menus;

/// <summary>The server hears of a story before it's told: a player who is thrown out in the middle has read it.</summary>
public static class EventStories
{
    /// <summary>Ends without a story when the server refuses: after the event's end at home.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="model">The event's.</param>
    /// <param name="storyId">The story.</param>
    /// <param name="isFirst">It begins by itself.</param>
    /// <param name="cutIn">Runs when the server has agreed, before one leaves.</param>
    public static void PushStatePlay(StateStack s, ModelEvent model, long storyId, bool isFirst = false, IEnumerator? cutIn = null) =>
        s.Push(StateCompleteStory_(s, model, storyId, isFirst, cutIn));

    private static IEnumerator StateCompleteStory_(StateStack s, ModelEvent model, long storyId, bool isFirst, IEnumerator? cutIn)
    {
        yield return MenuStateDelegates.CoRequest(s, level => model.PushStateCompleteStory(level, storyId));
        var error = (ErrorCode)s.Error;
        if (error is ErrorCode.Already_Finished_Season_Event or ErrorCode.Already_Finished_Clan_Event) EventDoor.PushStateLeave(s, model);
        if (error != 0) yield break;
        // The album has a page more than the last answer told.
        GameData.RemoveApiResponse(GameData.ApiKeyOfGetStoryAlbumList);
        if (cutIn != null) yield return cutIn;
        var story = model.CreateStory(storyId, isFirst);
        model.UpdateStoryInfoRecord(storyId, true);
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, new(story), TransitionCheck.AssetBundle, showUnitLoading: false);
        yield return null;
    }

    /// <summary>Thanks somebody who has listened for the first time.</summary>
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
