using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>What the home field and the tabs over it have in common: the footer's moves, talk around other screens, badges and banners.</summary>
public abstract partial class LayerHomeBase : LayerMenuBase<ModelHome>
{
    [Scene] public Animator? UIAnimator;
    /// <summary>Moves along with the first.</summary>
    [Scene] public Animator? MenusCardCapitalSetUIAnimator;
    [Scene] public HomeBannerController? HomeBannerController;

    public LayerHomeField? LayerHomeField { get; private set; }
    public HomeCharacterManager? HomeCharacterManager { get; private set; }
    /// <summary>The tab's character speaks at the next chance.</summary>
    public bool ShouldTalk { get; set; } = true;

    /// <param name="argv">The model, the home field and the characters.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        LayerHomeField = argv?.ElementAtOrDefault(1) as LayerHomeField;
        HomeCharacterManager = argv?.ElementAtOrDefault(2) as HomeCharacterManager;
    }

    public virtual void SetOverlapIcons() => NotBuilt.Answer();
    public void SetRecommendedQuest() => NotBuilt.Answer();
    /// <summary>True when nothing is left to do for it.</summary>
    public virtual bool OnSelectedHomeBanner(ModelHomeBanner banner) => NotBuilt.Answer(true);

    public virtual void PushStateSetHomeBannerList(StateStack s) => NotBuilt.Answer();
    public virtual void PushStateSelectedHomeBanner(StateStack s) => NotBuilt.Answer();
    public virtual void PushStateCheckTutorial(StateStack s) => NotBuilt.Answer();
    public virtual void PushStateShopTournamentFight(StateStack s) => NotBuilt.Answer();
    public virtual void PushStateCharacterFight(StateStack s, CharacterFightParcel? parcel) => NotBuilt.Answer();

    protected virtual void TransitionOut() => NotBuilt.Answer();
    protected virtual StateStackResult StateSetPresentBadge(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateStartTutorial(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateEndTutorial(StateStack s) => NotBuilt.Answer(s);
    /// <summary>Tells of the new season, once.</summary>
    protected StateStackResult SqStateFightSeasonChange(StateStack s) => NotBuilt.Answer(s);
}
