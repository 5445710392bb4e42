using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Opens packs before the player's eyes.</summary>
public sealed partial class GachaAnimationManager : TaskNode
{
    public void Setup(int openCount, ModelDischargeCard[] cards, IllustKit? illustKit) => NotBuilt.Answer();

    /// <summary>With chances other than its own for the circle and the shooting stars that announce rare cards.</summary>
    public void Setup(
        int openCount, ModelDischargeCard[] cards, IllustKit? illustKit, float persentForRRRCircleRRR, float persentForRRRCircleRR, float persentForRRCircleRR, float persentForRRRShootingStar) =>
        NotBuilt.Answer();
}

/// <summary>A card of the opened pack.</summary>
public sealed partial class PackCard : Component
{
    public void OnClick() => NotBuilt.Answer();
}
