using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.Story;

/// <summary>Chapters side by side, and the episodes of the one in front. The list only has chapters that the player has reached: gaps are left out.</summary>
public sealed partial class LayerStorySelect
{
    private const string Newest = "NewEntity";

    public void SetChapterViewer()
    {
        var series = Model!.GetSeriesChapterTable(Model.AdventureData.Series);
        _chapterViewer!.SetRecords(series.OrderBy(pair => pair.Key).Select(pair => new ChapterSelectRecord(pair.Value)));
        _chapterViewer.SetPageToContentPosition(Model.AdventureData.Chapter + Offset);
        SetSelectChapterLabel();
    }

    public void SetSelectChapterLabel()
    {
        _selectChapterLabel?.Text = GameData.GetLocalizedTextWithFormat(
            Model!.AdventureData.Chapter == 0 ? "STORY_CHAPTER_VIEWER_PROLOGUE" : "STORY_CHAPTER_VIEWER_TITLE", Model.AdventureData.Chapter);
        GameHelper.SetActive(_chapterSelectPrevPage, _chapterViewer!.CurrentPage > 1);
        GameHelper.SetActive(_chapterSelectNextPage, _chapterViewer.CurrentPage < _chapterViewer.MaxPage);
    }

    /// <summary>Lists the chapter's episodes, the newest on top.</summary>
    public void SetEpisodeViewer()
    {
        if (Model!.GetCurrentChapterRecord() is not { } chapter) return;
        var difficulity = Model.AdventureData.Difficulity;
        EpisodeSelectRecord[] episodes = [.. chapter.EpisodesOf(difficulity).OrderByDescending(pair => pair.Key)
            .Select(pair => new EpisodeSelectRecord(pair.Value, Model.GetItemKit(), OnClickedItemThumbnail))];
        // Only one letter glows: the first one that can be opened and hasn't been yet.
        if (episodes.LastOrDefault(episode => episode is { IsClear: false, IsClose: false }) is { } next) next.PrefabKey = Newest;
        GameHelper.SetActive(_episodeViewer, true);
        _episodeViewer!.SetRecords(episodes);
        if (difficulity is Normal or Hard) SetChapterStatusIcon(chapter.StatusOf(difficulity));
    }

    public void SetChapterStatusIcon(ChapterStatus status)
    {
        GameHelper.SetActive(_clearIcon, status == ChapterStatus.Clear);
        GameHelper.SetActive(_completeIcon, status == ChapterStatus.Complete);
    }

    public void SetDifficulityButton()
    {
        GameHelper.SetActive(_difficulityButton, !IsTutorialEpisode);
        if (IsTutorialEpisode) return;
        _difficulityToggleImage?.SetToggle(Model!.AdventureData.Difficulity == Normal);
        if (Model!.GetCurrentChapterRecord() is { } chapter) GameHelper.SetActive(_hardLockIcon, chapter.ChapterStatusOfHard == ChapterStatus.Close);
    }

    private void ChangeDifficulity(StateStack s)
    {
        var story = Model!.AdventureData;
        if (story.Difficulity == Normal)
        {
            if (Model.GetCurrentChapterRecord() is not { } chapter) return;
            if (chapter.ChapterStatusOfHard == ChapterStatus.Close)
            {
                MenuStateDelegates.PushStateShowDialog(s, this, "STORY_HARD_MODE_CLOSE", [chapter.HardOpenDescripstionText]);
                return;
            }
        }

        story.Difficulity = story.Difficulity == Normal ? Hard : Normal;
        SetEpisodeViewer();
        SetDifficulityButton();
    }

    private void Turn(StateStack s, bool forwards)
    {
        SoundManager.PlayCommon("select");
        s.Push(CoChangeChapter(s, forwards));
    }

    private IEnumerator CoChangeChapter(StateStack s, bool forwards)
    {
        if (forwards) _chapterViewer!.PushStateNextPage(s);
        else _chapterViewer!.PushStatePrevPage(s);
        yield return null;
        var story = Model!.AdventureData;
        if (story.Chapter == CurrentChapter) yield break;
        story.Chapter = CurrentChapter;
        SetSelectChapterLabel();
        if (Model.GetCurrentChapterRecord()?.ChapterStatusOfHard is null or ChapterStatus.Close) story.Difficulity = Normal;
        SetDifficulityButton();
        SetEpisodeViewer();
    }
}
