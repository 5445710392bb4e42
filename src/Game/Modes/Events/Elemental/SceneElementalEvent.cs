using Client.Scenes.Parcels;

namespace Client.Scenes.Menus.ElementalEvent;

public sealed class SceneElementalEvent : SceneMenuBase
{
    private const long First = 500001;

    protected override StateStackResult StateIdle(StateStack s)
    {
        if (MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) return StateStackResult.Yield;
        LeaveOnlineRoom();
        var parcel = Model!.Take<ElementalEventParcel>() ?? new(First, 0, 0, 0, null);
        ((ModelEvent)Model).EventId = parcel.ElementalEventId;
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model.LoadedLayerMap, "scenes/elementalevent", "ElementalEvent_Top", false, false, Model, parcel);
        return StateStackResult.Yield;
    }
}
