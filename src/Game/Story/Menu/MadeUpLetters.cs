namespace Client.Scenes.Menus.Story;

/// <summary>Letters in every state, and what is asked before a fight.</summary>
internal static class MadeUpLetters
{
    [MadeUp("Story_EpisodeConfirm")]
    private static void Confirm(StateStack s, SceneLayerBase from, ModelStory m)
    {
        m.SetEpisodeRecord(new(GameData.MainStoryDataTable?[10200021]));
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, from, m.LoadedLayerMap, "scenes/story", "Story_EpisodeConfirm", false, true, m.ResultDialog, m.UICamera, m.GetEpisodeRecord(10200021), m);
    }
}
