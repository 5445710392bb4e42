namespace Client.Scenes.Menus.Story;

/// <summary>Letters in every state, and the questions before a fight.</summary>
internal static class MadeUpLetters
{
    [MadeUp("Story_EpisodeConfirm")]
    private static void Confirm(StateStack s, IOpener from, ModelStory m)
    {
        m.SetEpisodeRecord(new(GameData.MainStoryDataTable?[10200021]));
        LayerStoryEpisodeConfirm.Open(s, from, m.GetEpisodeRecord(10200021)!);
    }
}
