using Client.Scenes.Menus.Story;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Three folded letters on a table. The next one unfolds by itself; after the last one the way leads home.</summary>
public sealed class LayerTutorialStorySelect : LayerMenuBase<ModelTutorialStory>
{
    private const float Fade = 0.15f, Before = 0.5f, After = 0.3f;

    /// <summary>The letters by their number, beginning with the first.</summary>
    [Scene] private UIEpisodeSelectEntity[] _episodeEntities = [];
    [Scene] private Animator[] _lockOpenAnimators = [];
    [Scene] private SceneObject? _firstGuidanceObj, _fade;
    private int _chosen;
    /// <summary>A letter that is tapped while the next one is still unfolding opens as soon as that is done.</summary>
    private bool _isIdle;

    private static int StoryCount => gv.Instance?.UserStoriesList?.Count ?? 0;

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerTutorialStorySelect>(s, from, new("Tutorial_StorySelect", "Tutorial_StoryTop"));

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (_chosen, _isIdle) = (0, false);
        GameHelper.SetActive(_firstGuidanceObj, false);
        GameHelper.SetActive(_fade, Model!.StoryIdsOpenedJustBefore.Length > 0 || GameData.HasTutorialStoryFinished && ModelStory.GetItemRecords.Count > 0);
        Fsm.Init(GameData.HasTutorialStoryFinished ? StateTutorialEnd_ : StateIdle_);
        Fsm.Push(CoShow(Fsm));
    }

    public override bool PushStateStory(StateStack s) => false;

    /// <param name="index">The number of the letter that was tapped.</param>
    public void OnClickedEpisodeButton(int index) => _chosen = Interactable ? index : 0;

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        if (_isIdle) _chosen = 0;
    }

    private IEnumerator CoShow(StateStack s)
    {
        SystemUI.ResetMask();
        foreach (var (letter, i) in _episodeEntities.Select((letter, i) => (letter, i)))
        {
            if (Model!.GetEpisodeRecord(i + 1) is not { } episode) continue;
            letter.SetupForTutorial([i, new EpisodeSelectRecord(episode, Model.GetItemKit(), null)]);
            letter.OnSelectedCallback = _ => OnClickedEpisodeButton(i + 1);
        }

        var count = StoryCount;
        foreach (var shut in _lockOpenAnimators.Skip(count > 3 ? _lockOpenAnimators.Length : Math.Max(count - 1, 0))) shut.Trigger("LockIcon");
        PushStateFadeIn(s, Fade);
        yield return null;
        yield return CoGetRewards(s);
        yield return CoTellOpened(s);
        // A player who leaves for home needn't see the letters again.
        if (GameData.HasTutorialStoryFinished) yield break;
        GameHelper.SetActive(_fade, false);
        if (count > _lockOpenAnimators.Length) yield break;
        yield return SharedCoroutines.WaitForRealSeconds(Before);
        var seal = _lockOpenAnimators[Math.Max(count - 1, 0)];
        seal.Trigger("ReleaseLockIcon");
        SoundManager.PlayCommon("decide_big");
        yield return null;
        while (seal.State.Time < 1) yield return null;
        if (_chosen == 0) yield return SharedCoroutines.WaitForRealSeconds(After);
        GameHelper.SetActive(_firstGuidanceObj, count < 2);
    }

    /// <summary>Only the last letter's gift gets a window. The first two show theirs beside the postmark: a new player has enough windows to close.</summary>
    private IEnumerator CoGetRewards(StateStack s)
    {
        var rewards = ModelStory.GetItemRecords;
        rewards.RemoveAll(reward => reward.ItemType == gv.ItemType.HomeSkin);
        if (!GameData.HasTutorialStoryFinished) rewards.Clear();
        if (rewards.Count == 0) yield break;
        var preset = rewards[0].GetDialogPresetId();
        var sums = ItemDialogRecord.Summed(rewards.Select(reward => new ItemDialogRecord((int)reward.ItemType, reward.ObjectId, (int)reward.Count)));
        rewards.Clear();
        MenuStateDelegates.PushStateShowItemDialog(s, this, sums, preset, true);
        yield return null;
    }

    private IEnumerator CoTellOpened(StateStack s)
    {
        if (Model!.StoryIdClearedJustBefore == 0 || Model.GetEpisodeRecord(Model.StoryIdClearedJustBefore) is not { IsChapterEnd: true } cleared) yield break;
        var opened = Model.StoryIdsOpenedJustBefore.Select(id => GameData.MainStoryDataTable?[id]).OfType<DataModel.Tables.MainStoryDataRecord>().ToArray();
        foreach (var story in opened)
        {
            MenuStateDelegates.PushStateShowDialog(
                s, this, story.Difficulity == 1 ? "STORY_OPENED_CHAPTER_AND_HARD" : "STORY_OPENED_HARD", [cleared.Chapter, story.Chapter]);
            yield return null;
        }

        if (opened.Any(story => story.Difficulity == cleared.Difficulity)) yield break;
        MenuStateDelegates.PushStateShowDialog(s, this, "STORY_CLOSE_CHAPTER", [cleared.Chapter]);
        yield return null;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        _isIdle = true;
        if (_episodeEntities.ElementAtOrDefault(_chosen - 1)?.GetRecord() is not { IsClose: false } episode) return StateStackResult.Yield;
        SoundManager.PlayCommon("select");
        Model!.AdventureData.Episode = episode.Episode;
        TutorialEpisodes.PushStateBegin(s, this, Model.AdventureData, Model.GetCurrentEpisodeRecord()!);
        return StateStackResult.Yield;
    }

    private static StateStackResult StateTutorialEnd_(StateStack s)
    {
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.AssetDownload, new(MenuScenes.Home), TransitionCheck.None, showUnitLoading: false);
        return StateStackResult.Yield;
    }
}
