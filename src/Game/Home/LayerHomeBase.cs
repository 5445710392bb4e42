using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// What the home field and the tabs over it have in common.
/// A file a subject: Moves between tabs and to other screens, Talk around them, Quest, Banners, Guide, Fights.
/// </summary>
public abstract partial class LayerHomeBase : LayerMenuBase<ModelHome>
{
    [Scene] public NextQuest? NextQuest;
    [Scene] public Animator? UIAnimator;
    /// <summary>Moves along with the first.</summary>
    [Scene] public Animator? MenusCardCapitalSetUIAnimator;
    [Scene] public Badge? MissionBadge, PresentBadge;
    [Scene] public HomeBannerController? HomeBannerController;

    public LayerHomeField? LayerHomeField { get; private set; }
    public HomeCharacterManager? HomeCharacterManager { get; protected set; }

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

    /// <summary>What waits too long is exchanged first, so the count is asked for again. Who has nothing asks nothing.</summary>
    protected virtual StateStackResult StateSetPresentBadge(StateStack s)
    {
        if (s.Began && gv.Instance?.My?.PresentCount is null or < 1) s.Phase = 2;
        switch (s.Phase++)
        {
            case 0: SharedStateDelegates.PushStateRequestCallAutoExchangeApi(s); break;
            case 1: SharedStateDelegates.PushStateRequestGetPresentListApi(s); break;
            default:
                SetPresentBadge();
                s.Pull();
                return StateStackResult.Continue;
        }

        return StateStackResult.Yield;
    }
}
