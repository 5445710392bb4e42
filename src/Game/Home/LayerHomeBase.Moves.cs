using Client.Scenes.Parcels;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>Ways from tab to tab, and to the screens over them.</summary>
public abstract partial class LayerHomeBase
{
    /// <summary>Seconds that a tab's elements need to move out; the camera is already flying.</summary>
    private const float OutSeconds = 0.5f;

    public override bool PushStateHome(StateStack s, HomeTopParcel? parcel = null) => FlyTo(s, MenuScenes.Home, parcel ?? new());
    public override bool PushStateFight(StateStack s, FightTopParcel? parcel = null) =>
        FlyTo(s, MenuScenes.FightReception, parcel ?? new((RankFightParcel?)null));
    public override bool PushStateCard(StateStack s, CardTopParcel? parcel = null) => FlyTo(s, MenuScenes.CardMenu, parcel ?? new());
    public override bool PushStateShop(StateStack s, ShopTopParcel? parcel = null) => FlyTo(s, MenuScenes.OpenPack, parcel ?? new());

    /// <summary>Goes to the room, the only place in the footer with a scene of its own.</summary>
    public override bool PushStateMyRoom(StateStack s, MyRoomParcel? parcel = null) =>
        MenuStateDelegates.IsBuilt(MenuScenes.MyRoom) && FlyTo(s, MenuScenes.MyRoom, parcel ?? new());

    /// <summary>Opens a parcel's screen. Also false for some screens that do open: then the caller leaves the model's parcel alone.</summary>
    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (base.PushStateTransitionSubScene(s, parcel)) return true;
        switch (parcel)
        {
            case HomeTopParcel: PushStateHome(s); break;
            case FightTopParcel fight: PushStateFight(s, fight); break;
            case CardTopParcel: PushStateCard(s); break;
            case ShopTopParcel: PushStateShop(s); break;
            case MyRoomParcel room: PushStateMyRoom(s, room); break;
            case MissionParcel mission: PushStateMission(s, mission); break;
            case PresentParcel present: PushStatePresentBox(s, present); break;
            case ShopTournamentParcel: PushStateShopTournamentFight(s); break;
            case CharacterFightParcel fighter:
                PushStateCharacterFight(s, fighter);
                Model!.Parcel = null;
                return true;
            case ItemExchangeParcel exchange:
                PushStateExchange(s, exchange);
                Model!.Parcel = null;
                return true;
        }

        return false;
    }

    public HomeTopScene MenuScenesToTopScene(MenuScenes scene) => ModelHome.MenuScenesToTopScene(scene);

    /// <summary>The elements of the tab that is being left move out.</summary>
    protected virtual void TransitionOut() => MoveThings("Out", Model!.TopUIAnimators.GetValueOrDefault(ModelHome.MenuScenesToTopScene(Model.PrevScene)));

    protected void MoveThings(string trigger, Animator? animator)
    {
        foreach (var things in new[] { animator, MenusCardCapitalSetUIAnimator })
        {
            // Elements that are still moving in turn back from where they are: a quick tap doesn't make the tab flash.
            if (trigger == "Out" && things?.State is { Time: < 1 } state && !state.Is("Out")) things.Play("Out", time: state.Is("In") ? 1 - state.Time : 1);
            else things?.Trigger(trigger);
        }
    }

    private bool FlyTo(StateStack s, MenuScenes tab, object parcel)
    {
        Model!.MenuFooter?.SetSelectedButton(tab);
        if (this is not Menus.LayerHomeField) PushStatePullLayer(s);
        // A flight under the cover would be invisible.
        if (TransitionController.IsCovered) Model.DoTransitionAnimation = false;
        else SharedStateDelegates.PushStateWaitForSeconds(s, OutSeconds);
        Model.GoToTab(new(parcel));
        TransitionOut();
        return true;
    }
}
