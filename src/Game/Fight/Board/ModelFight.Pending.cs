using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>What the start and the end of a fight ask of screens that aren't drawn yet. Each goes when its widget comes.</summary>
public sealed partial class ModelFight
{
    public void ResetPhaseInfo() => PhaseInfo?.Reset();
}

public sealed partial class UIEmotion
{
    public void SetSkin(FacialSkin? skin) => NotBuilt.Answer();
}
