namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>What follows the reward for a story: the boss is seen in the light, steps out, or is already waiting in the ring.</summary>
public enum StoryPrizeActionStatusType { None, ClearStil, CutInBossFight, ActiveBossFigth }

/// <summary>Stories that open on the way, their rewards, and the list of all of them.</summary>
public sealed partial class LayerSeasonEventTop
{
    [Scene] private Badge? _storyBadge;
    [Scene] private StoryCutIn? _storyCutIn;

    public StoryPrizeActionStatusType StoryPrizeActionStatus { get; private set; }

    /// <summary>A new story is told at once. When the last card is won and nothing is left to tell, the boss steps out.</summary>
    private IEnumerator StateCheckReleaseStory_(StateStack s)
    {
        var model = Model!;
        if (model.NextStory() is { } story)
        {
            EventStories.PushStatePlay(s, model, story.StoryId, isFirst: true, StateStoryCutIn_(story));
            yield return null;
        }

        if (model.IsBossWaiting && !DisableBossCutIn) yield return StateBossFightCutIn_(s);
    }

    private IEnumerator StateStoryCutIn_(StoryInfoRecord story)
    {
        if (_storyCutIn == null) yield break;
        var cards = Model!.CardStoryInfoList.ToArray();
        PlaySound_(SeasonEventDefines.CueOpenStoryName);
        var open = story.ReleaseCondition == ReleaseStoryCondition.Card ? cards.Count(card => card.SubCondition <= Model.RecipeCard) : 0;
        _storyCutIn.Play(Model.GetStoryName(story.StoryId), open, cards.Length);
        while (_storyCutIn.IsPlayingCutInAnimation) yield return null;
        _storyCutIn.Stop();
    }

    private void SetStoryClearStatus_(StoryInfoRecord? story) => StoryPrizeActionStatus = story switch
    {
        null => StoryPrizeActionStatusType.None,
        { ReleaseCondition: ReleaseStoryCondition.Perfect } => StoryPrizeActionStatusType.ClearStil,
        { ReleaseCondition: ReleaseStoryCondition.Card } when story.SubCondition == Model!.LimitRecipeCardCount => StoryPrizeActionStatusType.CutInBossFight,
        _ => Model!.HasAllCards ? StoryPrizeActionStatusType.ActiveBossFigth : StoryPrizeActionStatusType.None,
    };

    /// <summary>Thanks a player who has listened. After the last story the light falls on the beaten boss.</summary>
    private IEnumerator StatePrizeDialog_(StateStack s, long storyId)
    {
        if (GameData.SeasonEventStoryTable?[storyId] is not { } story) yield break;
        if (story.Count > 0)
        {
            PlaySound_(SeasonEventDefines.CueGetPresentMyrRomName);
            EventStories.PushStateThanks(s, this, story.ItemId, story.Count);
            yield return null;
        }

        if (StoryPrizeActionStatus == StoryPrizeActionStatusType.ClearStil) yield return StateClearStillComplete_();
    }

    private IEnumerator StateClearStillComplete_()
    {
        if (_progressCardGet != null) yield return _progressCardGet.CoClear(Model!);
        StoryPrizeActionStatus = StoryPrizeActionStatusType.None;
        PlayBgm_();
    }

    private IEnumerator StateAddStory_(StateStack s)
    {
        _storyBadge?.SetNumber(0);
        LayerEventStory.Open(s, this);
        yield return null;
    }

    /// <summary>Counts the stories that have been told since the list was last open.</summary>
    private void UpdateStoryBadge() =>
        _storyBadge?.SetNumber(Model!.StoryInfoRecords.Count(story => story.IsBrowsed) - 1 - GameData.GetLastSeasonEventStoryIndex());
}
