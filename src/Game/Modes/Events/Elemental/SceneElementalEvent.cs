using Client.Scenes.Parcels;

namespace Client.Scenes.Menus.ElementalEvent;

public sealed class SceneElementalEvent : SceneMenuBase
{
    private const long First = 500001;

    protected override StateStackResult StateIdle(StateStack s)
    {
        if (MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) return StateStackResult.Yield;
        LeaveOnlineRoom();
        var parcel = Model!.Take<ElementalEventParcel>() ?? new(First);
        ((ModelEvent)Model).EventId = parcel.ElementalEventId;
        LayerElementalEventTop.Open(s, this, parcel);
        return StateStackResult.Yield;
    }
}
