namespace Client.Scenes.Adventure;

/// <summary>The story being played. It goes on after a fight in its middle.</summary>
public sealed partial class ModelAdventure
{
    public static StoryProgress MainStoryData { get; } = new();
}

/// <summary>The chosen episode.</summary>
public sealed partial class StoryProgress
{
    public int Episode = 1;
    public long StoryId;
}
