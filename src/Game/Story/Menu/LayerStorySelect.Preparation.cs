using Client.Scenes.Adventure;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus.Story;

/// <summary>From a chosen letter to its first line: questions, stamina, a deck, the server. Players who change their minds stay here.</summary>
public sealed partial class LayerStorySelect
{
    private const float Fade = 0.15f;
    private const string MovieQuestion = "STORY_MOVIE_CACHE_CONFIRM";

    private EpisodeRecord Episode => Model!.GetCurrentEpisodeRecord()!;

    private IEnumerator StatePreparationAdventure_(StateStack s)
    {
        var (story, episode) = (Model!.AdventureData, Episode);
        (story.IsFightSkip, story.IsMovie, story.Progress) = (false, 0, 0);
        if (story.HasStoryFight)
        {
            var answer = LayerStoryEpisodeConfirm.Open(s, this, episode);
            yield return null;
            if (answer.Button != DialogButtonId.Button1) yield break;
        }

        if (story.HasStoryFight && episode.IsClear)
        {
            var answer = MenuStateDelegates.PushStateShowDialog(s, this, "STORY_FIGHT_SKIP_CONFIRM", isSeAllDecision: true);
            yield return null;
            if (answer.Button is not (DialogButtonId.Button1 or DialogButtonId.Button2)) yield break;
            story.IsFightSkip = answer.Button == DialogButtonId.Button2;
        }
        else if (episode.IsClear && !story.HasStoryFight)
        {
            var answer = MenuStateDelegates.PushStateShowDialog(s, this, "STORY_CLEAR_EPISODE_CONFIRM");
            yield return null;
            if (answer.Button != DialogButtonId.Button2) yield break;
        }

        if (story.HasStoryFight && !story.IsFightSkip)
        {
            yield return CoPrepareFight(s, story, episode);
            if (!s.Check) yield break;
        }

        yield return CoAskForMovie(s, story, episode);
        if (!s.Check) yield break;
        ModelAdventure.SetStoryData(story);
        ModelAdventure.SetInterruptedData();
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, null, TransitionCheck.AssetBundle, showUnitLoading: false);
        yield return null;
    }

    /// <summary>Stamina, a deck, and the server's answer. The state's Check says whether there will be a fight.</summary>
    private IEnumerator CoPrepareFight(StateStack s, MainStoryData story, EpisodeRecord episode)
    {
        s.Check = false;
        if (CurrentStamina < episode.UseStamina)
        {
            MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, isShowStaminaShortageLabel: true);
            yield return null;
            if (CurrentStamina < episode.UseStamina) yield break;
        }

        if (episode.IsFiexdDeck)
        {
            var answer = MenuStateDelegates.PushStateShowDeckOperationDialog(s, this, story.FixedDeckId);
            yield return null;
            if (answer.Button is not (DialogButtonId.Button1 or DialogButtonId.Button2)) yield break;
        }
        else
        {
            var deck = MenuStateDelegates.PushStateShowDeckList(s, this, new(episode.MyClanId));
            PushStateFadeOut(s, Fade, isPullLayer: false);
            yield return null;
            if (!gv.ExistsDeckId(deck.Choice))
            {
                ComeBack(s);
                yield break;
            }

            story.SelectDeckId = deck.Choice;
        }

        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestStartFightApi(level, FightType.Story, episode.StoryId, story.SelectDeckId));
        var error = (ErrorCode)s.Error;
        s.Check = error == 0;
        if (s.Check) yield break;
        ComputerFight.Explain(s, this, error);
        ComeBack(s);
    }

    /// <summary>Asks whether to download the films, unless there are none or all are here already. The state's Check says whether the story begins.</summary>
    private IEnumerator CoAskForMovie(StateStack s, MainStoryData story, EpisodeRecord episode)
    {
        s.Check = true;
        story.IsMovie = episode.ShouldMovieCache ? 1 : 0;
        if (!episode.ShouldMovieCache || episode.HasMovieCache) yield break;
        var wanted = 0;
        SystemUI.Ask(s, MovieQuestion, answer => wanted = answer);
        yield return null;
        s.Check = wanted is 0 or 1;
        if (s.Check) story.IsMovie = wanted;
        else ComeBack(s);
    }

    /// <summary>The screen returns from the dark, with its bars.</summary>
    private void ComeBack(StateStack s)
    {
        PushStateSetActiveHeaderFooter(s, headerActive: true, footerActive: true, isSimple: false);
        PushStateFadeIn(s, Fade);
    }
}
