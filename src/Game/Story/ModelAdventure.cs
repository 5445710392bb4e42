using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

/// <summary>The story being played. It continues after a fight in its middle.</summary>
public sealed partial class ModelAdventure : ModelMenuBase
{
    private static readonly PerWorld<Present> Now = new(() => new());

    [Scene] public UIAdventureLoading? UILoading { get; private set; }
    public AdventureMode SceneMode { get; set; }
    /// <summary>The story in any mode but the main one.</summary>
    public IAdventureData? OtherAdventureData { get; set; }

    /// <summary>The current episode; null before the first.</summary>
    public static MainStoryData? MainStoryData => Now.Value.Story;
    /// <summary>The section that a skip leads to.</summary>
    public static int SkipTargetNo { get => Now.Value.SkipTargetNo; set => Now.Value.SkipTargetNo = value; }
    /// <summary>The story wants the log button to appear.</summary>
    public static bool ShowLogButton { get => Now.Value.ShowLogButton; set => Now.Value.ShowLogButton = value; }
    /// <summary>Pages turn by themselves, from one story to the next.</summary>
    public static bool IsAuto { get => Now.Value.IsAuto; set => Now.Value.IsAuto = value; }

    public static void SetStoryData(MainStoryData data) => Now.Value.Story = data;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        UILoading = null;
    }

    /// <summary>What outlives the scene.</summary>
    private sealed class Present
    {
        public MainStoryData? Story;
        public int SkipTargetNo;
        public bool ShowLogButton, IsAuto;
    }
}
