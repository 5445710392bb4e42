namespace Client.Scenes.Menus;

/// <summary>A figure of folded card and what it does.</summary>
public sealed class SDFighterModel(Animator? animator)
{
    public enum FighterMotion { Idle, Move, Pinch, Max }

    public void SetMotion(FighterMotion motion)
    {
        if (motion is FighterMotion.Idle or FighterMotion.Pinch) animator?.Trigger("is" + motion);
    }

    public void SetSpeed(float speed) => animator?.Set("hSpeed", speed);
    public void Laugh() => animator?.Trigger("isLaugh");
}
