namespace Client.Scenes.Menus;

/// <summary>The player's room. It consists of the screen "MyRoom_Top", over which the others open.</summary>
public sealed class SceneMyRoom : SceneMenuBase
{
    protected override StateStackResult StateIdle(StateStack s)
    {
        if (!MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s))
            LayerMyRoomTop.Open(s, this);
        return StateStackResult.Yield;
    }
}
