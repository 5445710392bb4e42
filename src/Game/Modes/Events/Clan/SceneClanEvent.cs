using Client.Scenes.Parcels;

namespace Client.Scenes.Menus.ClanEvent;

public sealed class SceneClanEvent : SceneMenuBase
{
    protected override StateStackResult StateIdle(StateStack s)
    {
        if (MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) return StateStackResult.Yield;
        var parcel = Model!.Take<ClanEventParcel>();
        if (parcel is not { ClanEventId: > 0 }) parcel = new(EventHelper.GetCurrentHoldClanEventId(), parcel?.MenuTransitionData);
        ((ModelEvent)Model).EventId = parcel.ClanEventId;
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model.LoadedLayerMap, "scenes/clanevent", "ClanEvent_Top", false, false, Model, parcel);
        return StateStackResult.Yield;
    }
}
