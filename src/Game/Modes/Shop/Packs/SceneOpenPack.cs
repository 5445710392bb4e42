using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Where packs are bought. Its one screen stays for the whole visit.</summary>
public sealed class SceneOpenPack : SceneMenuBase
{
    protected override StateStackResult StateIdle(StateStack s)
    {
        if (MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) return StateStackResult.Yield;
        LeaveOnlineRoom();
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, "scenes/openpack", "OpenPack_Top", false, false, Model, Model.Take<OpenPackParcel>() ?? new());
        return StateStackResult.Yield;
    }
}
