using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>To another place of the game.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    /// <summary>Goes where the data says: to another scene, or to a screen over this one. Without data it does nothing.</summary>
    public virtual void PushStateTransition(StateStack s, MenuTransitionData? data, TransitionCheck transitionCheck) => NotBuilt.Answer();

    /// <summary>Opens the screen that these contents of a parcel stand for. False: none of this scene's.</summary>
    public virtual bool PushStateTransitionSubScene(StateStack s, object? parcel) => NotBuilt.Answer(false);

    // The footer's tabs.
    public virtual bool PushStateHome(StateStack s, HomeTopParcel? parcel = null) => NotBuilt.Answer(false);
    public virtual bool PushStateFight(StateStack s, FightTopParcel? parcel = null) => NotBuilt.Answer(false);
    public virtual bool PushStateCard(StateStack s, CardTopParcel? parcel = null) => NotBuilt.Answer(false);
    public virtual bool PushStateShop(StateStack s, ShopTopParcel? parcel = null) => NotBuilt.Answer(false);
    public virtual bool PushStateMyRoom(StateStack s, MyRoomParcel? parcel = null) => NotBuilt.Answer(false);

    public virtual bool PushStateStory(StateStack s) => NotBuilt.Answer(false);
    public virtual bool PushStateOpenPack(StateStack s) => NotBuilt.Answer(false);
    public virtual bool PushStateElementalEvent(StateStack s) => NotBuilt.Answer(false);
    public virtual bool PushStateElementalEvent(StateStack s, ElementalEventParcel parcel) => NotBuilt.Answer(false);
    public virtual bool PushStateSeasonEvent(StateStack s) => NotBuilt.Answer(false);
    public virtual bool PushStateSeasonEvent(StateStack s, SeasonEventParcel parcel) => NotBuilt.Answer(false);
    public virtual bool PushStateClanEvent(StateStack s) => NotBuilt.Answer(false);
}
