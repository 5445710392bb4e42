using Client.Scenes.Fight;
using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

/// <summary>The story being played. It goes on after a fight in its middle.</summary>
public sealed partial class ModelAdventure : ModelMenuBase
{
    private static readonly PerWorld<MainStoryData> Story = new(() => new());

    public static MainStoryData MainStoryData => Story.Value;

    private static readonly PerWorld<Choices> Chosen = new(() => new());

    /// <summary>The section that a skip leads to.</summary>
    public static int SkipTargetNo { get => Chosen.Value.SkipTargetNo; set => Chosen.Value.SkipTargetNo = value; }
    /// <summary>The story wants the log's button to appear.</summary>
    public static bool ShowLogButton { get => Chosen.Value.ShowLogButton; set => Chosen.Value.ShowLogButton = value; }
    /// <summary>Pages turn by themselves, from one story to the next.</summary>
    public static bool IsAuto { get => Chosen.Value.IsAuto; set => Chosen.Value.IsAuto = value; }

    private sealed class Choices
    {
        public int SkipTargetNo;
        public bool ShowLogButton, IsAuto;
    }

    public static void SetStoryData(MainStoryData data) => Story.Value = data;
    /// <summary>The fight of the chosen episode.</summary>
    public static SettingData CreateMainFightSettingData() => NotBuilt.Answer(new SettingData());
}
