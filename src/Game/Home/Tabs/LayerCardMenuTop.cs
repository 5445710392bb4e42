using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using static Client.Scenes.Menus.LayerCardMenuDeckBBSTop;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

public enum LayerCardMenuTopButtonId
{
    None, DeckConstruction, CardList, DeckBBS, RecommendedDeck, NextQuest, Mission, PresentBox, HomeBannerEvent, FGLocked, Menu,
    MenuHome = 200, MenuFightReception, MenuCard, MenuMyRoom, MenuShop,
}

/// <summary>The tab of the work table: the player's decks, the cards, and what others have built.</summary>
public sealed partial class LayerCardMenuTop : LayerHomeTab<LayerCardMenuTopButtonId>
{
    /// <summary>The step of the tutorial that begins at home and continues here.</summary>
    private const int DeckStep = 6;

    protected override HomeTopScene Tab => HomeTopScene.Card;

    /// <summary>Screens of the card menu open as if their button had been tapped.</summary>
    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (base.PushStateTransitionSubScene(s, parcel)) return true;
        var button = parcel switch
        {
            DeckBBSParcel { BBSMode: BBSMode.Recommended } => LayerCardMenuTopButtonId.RecommendedDeck,
            DeckBBSParcel { BBSMode: BBSMode.User } => LayerCardMenuTopButtonId.DeckBBS,
            DeckSelectParcel => LayerCardMenuTopButtonId.DeckConstruction,
            CardListParcel => LayerCardMenuTopButtonId.CardList,
            _ => LayerCardMenuTopButtonId.None,
        };
        Clicked.Take(button);
        return button != LayerCardMenuTopButtonId.None;
    }

    public override void PushStateCheckTutorial(StateStack s)
    {
        if (Guide.IsRunningStepSame(DeckStep))
        {
            s.Push(StateStartTutorial(s));
            SetOverlapIcons();
        }
        else
        {
            base.PushStateCheckTutorial(s);
        }
    }

    /// <summary>When the player comes from home, the step's first part is done.</summary>
    protected override IEnumerator StateStartTutorial(StateStack s)
    {
        if (Guide.IsRunningStepSame(DeckStep) && Guide.RunningSubStepId == 0) RunNextSubStep(s);
        yield return base.StateStartTutorial(s);
    }

    protected override void Act(StateStack s, LayerCardMenuTopButtonId button)
    {
        SoundManager.PlayCommon("select");
        object? parcel = button switch
        {
            LayerCardMenuTopButtonId.DeckConstruction => new DeckSelectParcel(DeckMode.Construction),
            LayerCardMenuTopButtonId.CardList => new CardListParcel(),
            LayerCardMenuTopButtonId.DeckBBS => new DeckBBSParcel(BBSMode.User, false),
            LayerCardMenuTopButtonId.RecommendedDeck => new DeckBBSParcel(BBSMode.Recommended, false),
            _ => null,
        };
        if (parcel != null) PushStateTransition(s, new(MenuScenes.CardMenu, new(parcel)), TransitionCheck.All);
    }
}
