using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus.Story;

/// <summary>Completes what the last story left unfinished, finds out how far the player has got, and hands over to the choice of episodes.</summary>
public sealed class LayerStoryTop : LayerMenuBase<ModelStory>
{
    [Scene] private SceneObject? _background;

    /// <summary>Off: the chapter that was played last is shown.</summary>
    public bool IsSelectedChapterMax { get; set; } = true;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerStoryTop>(s, from, "Story_Top");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(StateIdle_);
        Fsm.Push(StateInit_);
        Fsm.Push(StateClearApiWait_(Fsm));
        Fsm.Push(MenuStateDelegates.CoStateGetQuestList(Fsm));
    }

    public override void Reset()
    {
        base.Reset();
        ReleaseGesture();
        SetModel(null);
    }

    public override void OnTickFrame()
    {
        DoInput();
        base.OnTickFrame();
    }

    /// <summary>The story's end was reported to the server while the scenes changed.</summary>
    private IEnumerator StateClearApiWait_(StateStack s)
    {
        if (ApiReceiver.ApiRequestMap[GameData.ApiKeyOfStartStory] == null)
        {
            IsSelectedChapterMax = Director.PrevScene != "FightResult" || ModelAdventure.MainStoryData == null;
            if (!IsSelectedChapterMax) Model!.AdventureData.Difficulity = ModelAdventure.MainStoryData!.Difficulity;
            LearnOfFight(ModelAdventure.MainStoryData);
        }
        else
        {
            yield return ModelStory.CoHearOfStory(s, Learn);
        }

        ApiReceiver.ClearAllRequests();
    }

    /// <summary>Takes over what the story has opened.</summary>
    private void Learn(StartStoryResponse answer)
    {
        var played = (answer.UserStoriesList ?? []).FirstOrDefault(story => !story.IsNew);
        IsSelectedChapterMax = true;
        if (played == null || GameData.MainStoryDataTable?[played.StoryId] is not { } story) return;
        Model!.AdventureData.Difficulity = story.Difficulity;
        IsSelectedChapterMax = answer.IsFirstClear && story.Difficulity != 2;
        if (!answer.IsFirstClear) return;
        Model.StoryIdClearedJustBefore = played.StoryId;
        Model.StoryIdsOpenedJustBefore = [.. answer.UserStoriesList!.Where(opened => opened.IsNew).Select(opened => opened.StoryId)];
        if (story.Chapter == 0) GameData.TrackUser(false);
    }

    /// <summary>A chapter may end with a fight, whose result the server has answered long ago: the player learns here what it has opened.</summary>
    private void LearnOfFight(MainStoryData? story)
    {
        if (story is not { HasStoryFight: true, Progress: 1, ModelFirstClearReward: not null }) return;
        story.ModelFirstClearReward = null;
        Model!.StoryIdClearedJustBefore = story.StoryId;
        Model.StoryIdsOpenedJustBefore = [.. (gv.Instance?.UserStoriesList ?? [])
            .Where(opened => opened.IsNew && Opens(story, GameData.MainStoryDataTable?[opened.StoryId]))
            .Select(opened => opened.StoryId)];
    }

    /// <summary>The end of a chapter opens the next chapter, and its own hard version; the end of a hard version opens nothing.</summary>
    private static bool Opens(MainStoryData end, MainStoryDataRecord? first) =>
        end.Difficulity == 1 && first is { Episode: 1 } && first.Series == end.Series
        && first.Chapter == (first.Difficulity == 1 ? end.Chapter + 1 : end.Chapter);

    private StateStackResult StateInit_(StateStack s)
    {
        s.Pull();
        var (model, last) = (Model!, ModelAdventure.MainStoryData);
        foreach (var story in gv.Instance?.UserStoriesList ?? []) model.SetEpisodeRecord(new(story));
        if (model.ChapterTable.Count == 0) return StateStackResult.Yield;
        if (IsSelectedChapterMax || last == null)
        {
            (model.AdventureData.Series, model.AdventureData.Chapter) = (1, model.GetSeriesChapterTable(1).Values.Max(chapter => chapter.Chapter));
            ModelAdventure.ResetInterruptedData();
        }
        else (model.AdventureData.Series, model.AdventureData.Chapter, model.AdventureData.Difficulity) = (last.Series, last.Chapter, last.Difficulity);

        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        LayerStorySelect.Open(s, this);
        Model!.MenuFooter?.Show(false);
        GameHelper.SetActive(_background, true);
        return StateStackResult.Yield;
    }
}
