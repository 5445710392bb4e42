using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus.Story;

/// <summary>From a chosen letter to its first line: questions, stamina, a deck, the server. Whoever changes his mind stays here.</summary>
public sealed partial class LayerStorySelect
{
    private const float Quick = 0.05f, Fade = 0.15f;
    private const string MovieQuestion = "STORY_MOVIE_CACHE_CONFIRM";

    private EpisodeRecord Episode => Model!.GetCurrentEpisodeRecord()!;

    private StateStackResult StatePreparationAdventure_(StateStack s)
    {
        var (model, story, episode) = (Model!, Model!.AdventureData, Episode);
        if (s.Began)
        {
            (story.IsFightSkip, story.IsMovie, story.Progress) = (false, 0, 0);
            if (!story.HasStoryFight) s.Phase = episode.IsClear ? 70 : 80;
        }

        var answer = model.ResultDialogButtonId;
        switch (s.Phase)
        {
            case 0:
                s.Phase = 1;
                PushStateShowEpisodeConfirm(s, episode);
                break;
            case 1: s.Phase = answer == DialogButtonId.Button1 ? 10 : 100; break;
            case 10 when episode.IsClear:
                s.Phase = 12;
                MenuStateDelegates.PushStateShowDialog(s, this, model, "STORY_FIGHT_SKIP_CONFIRM", null, isBlack: false, isSeAllDecision: true);
                break;
            case 10: s.Phase = 20; break;
            case 12:
                story.IsFightSkip = answer == DialogButtonId.Button2;
                s.Phase = answer switch { DialogButtonId.Button1 => 20, DialogButtonId.Button2 => 80, _ => 100 };
                break;
            case 20 when CurrentStamina >= episode.UseStamina: s.Phase = 30; break;
            case 20:
                s.Phase = 22;
                MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, model, true);
                break;
            case 22: s.Phase = CurrentStamina < episode.UseStamina ? 100 : 30; break;
            case 30 when episode.IsFiexdDeck:
                s.Phase = 41;
                MenuStateDelegates.PushStateShowDeckOperationDialog(s, this, model, story.FixedDeckId);
                break;
            case 30:
                s.Phase = 51;
                MenuStateDelegates.PushStateShowDeckList(s, this, model, new DeckSelectParcel(episode.MyClanId));
                PushStateFadeOut(s, Fade, isPullLayer: false);
                break;
            case 41: s.Phase = answer is DialogButtonId.Button1 or DialogButtonId.Button2 ? 60 : 100; break;
            case 51 when gv.ExistsDeckId(model.ResultDialogSelectId):
                story.SelectDeckId = model.ResultDialogSelectId;
                s.Phase = 60;
                break;
            case 51: ComeBack(s); break;
            case 60:
                s.Phase = 61;
                SharedStateDelegates.PushStateRequestStartFightApi(s, FightType.Story, episode.StoryId, story.SelectDeckId, false, 1, 0, 0, 0);
                break;
            case 61:
                s.Phase = 62;
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 62 when s.Error != 0: ComeBack(s); break;
            case 62: s.Phase = 80; break;
            case 70:
                s.Phase = 71;
                MenuStateDelegates.PushStateShowDialog(s, this, model, "STORY_CLEAR_EPISODE_CONFIRM");
                break;
            case 71: s.Phase = answer == DialogButtonId.Button2 ? 80 : 100; break;
            case 80: AskForMovie(s, 90, 83); break;
            case 83: TakeMovieAnswer(s, 90); break;
            case 90:
                ModelAdventure.SetStoryData(story);
                ModelAdventure.SetInterruptedData();
                ToAdventure(s);
                break;
            case 100: s.Pull(); break;
        }

        return StateStackResult.Yield;
    }

    private void PushStateShowEpisodeConfirm(StateStack s, EpisodeRecord episode) => MenuStateDelegates.PushStateAddSceneLayerSequence(
        s, this, Model!.LoadedLayerMap, "scenes/story", "Story_EpisodeConfirm", false, true, Model.ResultDialog, Model.UICamera, episode, Model);

    /// <summary>With films, if there are any and they are here or wanted.</summary>
    private void AskForMovie(StateStack s, int next, int asked)
    {
        var (story, episode) = (Model!.AdventureData, Episode);
        if (!episode.ShouldMovieCache || episode.HasMovieCache)
        {
            (story.IsMovie, s.Phase) = (episode.ShouldMovieCache ? 1 : 0, next);
            return;
        }

        s.Phase = asked;
        var own = s.Top;
        SystemUI.Ask(s, MovieQuestion, answer => own.Index = answer);
    }

    private void TakeMovieAnswer(StateStack s, int next)
    {
        if (s.Index is 0 or 1) (Model!.AdventureData.IsMovie, s.Phase) = (s.Index, next);
        else ComeBack(s);
    }

    private static void ToAdventure(StateStack s) =>
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, Quick, 0, null, null, true, false, TransitionCheck.AssetBundle);

    /// <summary>Out of the dark, with the bars.</summary>
    private void ComeBack(StateStack s)
    {
        s.Phase = 100;
        PushStateSetActiveHeaderFooter(s, headerActive: true, footerActive: true, isSimple: false);
        PushStateFadeIn(s, Fade);
    }
}
