namespace Client.Scenes.Fight;

/// <summary>The thinking time in segments.</summary>
public sealed partial class UISegmentedTimer : TaskNode
{
    public void RequestExtend() => NotBuilt.Answer();
    public void RequestReset() => NotBuilt.Answer();
}

/// <summary>Tells at the start who moves first.</summary>
public sealed partial class PreemptiveLabel : Component
{
    public void Setup(PlayerContext player, float seconds) => NotBuilt.Answer();
}
