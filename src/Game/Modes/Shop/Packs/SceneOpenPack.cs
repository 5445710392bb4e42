using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Where packs are bought. It has a single screen, which stays for the whole visit.</summary>
public sealed class SceneOpenPack : SceneMenuBase
{
    protected override StateStackResult StateIdle(StateStack s)
    {
        if (MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) return StateStackResult.Yield;
        LeaveOnlineRoom();
        LayerOpenPackTop.Open(s, this, Model!.Take<OpenPackParcel>() ?? new());
        return StateStackResult.Yield;
    }
}
