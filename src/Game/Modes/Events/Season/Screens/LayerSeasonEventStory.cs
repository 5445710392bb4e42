namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The board's stories. One that has come since the list was last open loses its lock before the player's eyes.</summary>
public sealed class LayerSeasonEventStory : LayerEventStory
{
    protected override HashSet<int> TakeReleased(int[] open)
    {
        var last = GameData.GetLastSeasonEventStoryIndex();
        if (open.Length > 0 && open[^1] > last) GameData.SetLastSeasonEventStoryIndex(open[^1]);
        return [.. open.Where(story => story > last)];
    }
}
