using Server.Common;

namespace Client.Scenes.Menus.Story;

/// <summary>What the last story has brought: items and new chapters.</summary>
public sealed partial class LayerStorySelect
{
    private StateStackResult StateGetEpisodeReward_(StateStack s)
    {
        var rewards = ModelStory.GetItemRecords;
        rewards.RemoveAll(reward => reward.ItemType == gv.ItemType.HomeSkin);
        s.Pull();
        if (rewards.Count == 0) return StateStackResult.Yield;
        var preset = rewards[0].GetDialogPresetId();
        var all = ItemDialogRecord.Summed(rewards.SelectMany(reward => reward.CreateItemDialogRecord()));
        rewards.Clear();
        MenuStateDelegates.PushStateShowItemDialog(s, this, all, preset, true);
        return StateStackResult.Yield;
    }

    private StateStackResult StateOpenedChapter_(StateStack s)
    {
        s.Pull();
        var model = Model!;
        if (model.StoryIdClearedJustBefore == 0 || model.GetEpisodeRecord(model.StoryIdClearedJustBefore) is not { IsChapterEnd: true } cleared)
            return StateStackResult.Yield;
        EpisodeRecord[] opened = [.. (model.StoryIdsOpenedJustBefore ?? []).Select(model.GetEpisodeRecord).OfType<EpisodeRecord>()];
        // Pushed last, shown first.
        if (!Array.Exists(opened, story => story.Difficulity == cleared.Difficulity))
            MenuStateDelegates.PushStateShowDialog(s, this, "STORY_CLOSE_CHAPTER", [cleared.Chapter]);
        foreach (var story in opened.Reverse())
            MenuStateDelegates.PushStateShowDialog(
                s, this, story.Difficulity == Normal ? "STORY_OPENED_CHAPTER_AND_HARD" : "STORY_OPENED_HARD", [cleared.Chapter, story.Chapter]);
        return StateStackResult.Yield;
    }
}
