using Client.Scenes.Adventure;
using Client.Scenes.Fight;
using Client.Scenes.Menus.Story;
using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Starts an episode of the first chapter. Its fight is prepared down to the last card.</summary>
public static class TutorialEpisodes
{
    private const string Bundle = "fightdata/tutorial";

    public static void PushStateBegin(StateStack s, IOpener from, MainStoryData story, EpisodeRecord episode) => s.Push(CoBegin(s, from, story, episode));

    private static IEnumerator CoBegin(StateStack s, IOpener from, MainStoryData story, EpisodeRecord episode)
    {
        (story.IsFightSkip, story.IsMovie, story.Progress) = (false, 0, 0);
        var tellsFirst = story.Episode == 1;
        if (episode.IsClear)
        {
            var answer = MenuStateDelegates.PushStateShowDialog(
                s, from, tellsFirst ? "STORY_CLEAR_EPISODE_CONFIRM" : "STORY_CLEAR_FIGHT_CONFIRM", isBlack: true);
            yield return null;
            if (answer.Button != DialogButtonId.Button2) yield break;
        }

        string? fight = null;
        yield return AssetBundleManager.CoTake<TextAsset>(Bundle, $"tutorial{story.Episode:D1}", asset => fight = asset?.Text);
        if (fight == null) yield break;
        ModelFight.SetSettingData(PreparedFight.Take(fight));
        if (tellsFirst && episode.ShouldMovieCache)
        {
            var chosen = 1;
            if (!episode.HasMovieCache) SystemUI.Ask(s, "STORY_MOVIE_CACHE_CONFIRM", answer => chosen = answer);
            yield return null;
            if (chosen is not (0 or 1)) yield break;
            story.IsMovie = chosen;
        }

        // The last one leads into the closing story.
        if (story.Episode == TutorialManager.TutorialFightCount) story.ForwardProgress();
        ModelAdventure.SetStoryData(story);
        if (tellsFirst) MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, null, TransitionCheck.AssetBundle, showUnitLoading: false);
        else MenuStateDelegates.PushStateTransition(s, "Fight");
        yield return null;
    }
}
