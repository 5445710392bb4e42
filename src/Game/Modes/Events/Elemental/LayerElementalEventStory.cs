namespace Client.Scenes.Menus.ElementalEvent;

public sealed class LayerElementalEventStory : LayerEventStory
{
    /// <summary>When a story is told. In this event no story waits for fights.</summary>
    public enum PlayType { Event = 0, Fight = 1, Clear = 2, None = 9 }

    protected override string GetPicture(long storyId) => GameData.ElementalEventIdToStoryAssetBundleName(Model.EventId, storyId);
}
