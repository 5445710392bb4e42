using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// What the home field and the tabs over it have in common.
/// One file per subject: Moves between tabs and to other screens, Talk around them, Quest, Banners, Guide, Fights.
/// </summary>
public abstract partial class LayerHomeBase : LayerMenuBase<ModelHome>
{
    [Scene] public NextQuest? NextQuest;
    [Scene] public Animator? UIAnimator;
    /// <summary>The second animator of the tab's elements, which moves along with the first.</summary>
    [Scene] public Animator? MenusCardCapitalSetUIAnimator;
    [Scene] public Badge? MissionBadge, PresentBadge;
    [Scene] public HomeBannerController? HomeBannerController;

    public LayerHomeField? LayerHomeField { get; private set; }
    public HomeCharacterManager? HomeCharacterManager { get; protected set; }

    /// <param name="s">The field's stack.</param>
    /// <param name="field">The field, which lies below all tabs.</param>
    /// <param name="tab">The tab's layout.</param>
    /// <param name="parcel">What the tab was opened for.</param>
    protected static Answer OpenTab(StateStack s, LayerHomeField field, string tab, object? parcel) =>
        WayIn.Screen<LayerHomeBase>(s, field, tab, field, field.HomeCharacterManager, parcel);

    /// <param name="argv">The model, the home field and the characters.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SetMissionBadge();
        LayerHomeField = argv?.ElementAtOrDefault(1) as LayerHomeField;
        HomeCharacterManager = argv?.ElementAtOrDefault(2) as HomeCharacterManager;
    }

    public void SetMissionBadge() => MissionBadge?.SetNumber(gv.Instance?.My?.AchievedCountMission ?? 0);
    public void SetPresentBadge() => PresentBadge?.SetNumber(gv.Instance?.My?.PresentCount ?? 0);
}
