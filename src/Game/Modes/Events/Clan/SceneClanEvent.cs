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
        LayerClanEventTop.Open(s, this, parcel);
        return StateStackResult.Yield;
    }
}
