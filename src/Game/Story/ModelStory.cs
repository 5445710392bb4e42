using Client.Scenes.Adventure;

namespace Client.Scenes.Menus.Story;

/// <summary>The chapters that the player has reached.</summary>
public sealed partial class ModelStory : ModelMenuBase
{
    private static readonly PerWorld<List<GetItemRecord>> Rewards = new(() => []);

    /// <summary>Rewards that are still to be shown, whatever scene comes between.</summary>
    public static List<GetItemRecord> GetItemRecords => Rewards.Value;

    public MainStoryData AdventureData { get; } = new();
}
