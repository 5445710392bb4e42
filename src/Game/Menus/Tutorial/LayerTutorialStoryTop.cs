using Client.Scenes.Adventure;
using Client.Scenes.Menus.Story;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Completes what the last episode left unfinished, and hands over to the letters.</summary>
public sealed class LayerTutorialStoryTop : LayerMenuBase<ModelTutorialStory>
{
    [Scene] private SceneObject? _background;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerTutorialStoryTop>(s, from, "Tutorial_StoryTop");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(StateIdle_);
        Fsm.Push(StateInit_);
        Fsm.Push(CoClearApiWait(Fsm));
    }

    private IEnumerator CoClearApiWait(StateStack s)
    {
        if (ApiReceiver.ApiRequestMap[GameData.ApiKeyOfStartStory] != null)
        {
            yield return ModelStory.CoHearOfStory(s, Learn);
            ModelAdventure.ResetInterruptedData();
        }
        else if (ModelAdventure.HasInterruptedData && !GameData.HasTutorialStoryFinished)
        {
            // The last fight has already been won, and only the closing scene is missing.
            ModelAdventure.SetStoryDataForInterruptedData();
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, null, TransitionCheck.AssetBundle, showUnitLoading: false);
            yield return null;
        }

        ApiReceiver.ClearAllRequests();
    }

    private void Learn(StartStoryResponse answer)
    {
        var stories = answer.UserStoriesList ?? [];
        if (!answer.IsFirstClear || stories.FirstOrDefault(story => !story.IsNew) is not { } played) return;
        Model!.StoryIdClearedJustBefore = played.StoryId;
        Model.StoryIdsOpenedJustBefore = [.. stories.Where(story => story.IsNew).Select(story => story.StoryId)];
        if (GameData.MainStoryDataTable?[played.StoryId]?.Chapter == 0) GameData.TrackUser(false);
    }

    private StateStackResult StateInit_(StateStack s)
    {
        s.Pull();
        foreach (var story in (GameData.MainStoryDataTable?.Records ?? []).Where(story => story is { Series: 1, Chapter: 0 }))
            Model!.SetEpisodeRecord(gv.Instance?.UserStoriesList?.Find(own => own.StoryId == story.Id) is { } own ? new(own) : new(story));
        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        LayerTutorialStorySelect.Open(s, this);
        GameHelper.SetActive(_background, true);
        return StateStackResult.Yield;
    }
}
