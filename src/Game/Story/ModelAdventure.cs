using Client.Scenes.Fight;
using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

/// <summary>The story being played. It goes on after a fight in its middle.</summary>
public sealed partial class ModelAdventure : ModelMenuBase
{
    private static readonly PerWorld<MainStoryData> Story = new(() => new());

    public static MainStoryData MainStoryData => Story.Value;

    public static void SetStoryData(MainStoryData data) => Story.Value = data;
    /// <summary>The fight of the chosen episode.</summary>
    public static SettingData CreateMainFightSettingData() => NotBuilt.Answer(new SettingData());
}
