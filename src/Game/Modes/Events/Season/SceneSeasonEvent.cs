using Client.Scenes.Parcels;

namespace Client.Scenes.Menus.SeasonEvent;

public sealed class SceneSeasonEvent : SceneMenuBase
{
    protected override StateStackResult StateIdle(StateStack s)
    {
        if (MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) return StateStackResult.Yield;
        LeaveOnlineRoom();
        var parcel = Model!.Take<SeasonEventParcel>();
        if (parcel is not { SeasonEventId: > 0 }) parcel = new(EventHelper.GetCurrentHoldSeasonEventId(), parcel?.MenuTransitionData);
        ((ModelEvent)Model).EventId = parcel.SeasonEventId;
        LayerSeasonEventTop.Open(s, this, parcel);
        return StateStackResult.Yield;
    }
}
