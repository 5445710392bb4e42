namespace Client.Scenes.Fight;

/// <summary>How many cards a choice takes.</summary>
public enum AdoptionType
{
    ForceMax = 0, AllowUntil = 1, RandomMax = 2, NeedMax = 3,
}

/// <summary>A question over the board. It answers once, through one of its callbacks, and leaves.</summary>
public abstract partial class LayerChooseBase : SceneLayerBase;

/// <summary>A question about cards.</summary>
public abstract partial class LayerChooseCardBase : LayerChooseBase;
