namespace Client.Scenes.Menus;

/// <summary>Stamina comes back by itself, a point every few minutes.</summary>
public static class StaminaHelper
{
    public static int GetStamina() => NotBuilt.Answer(Server.Common.gv.Instance?.My?.Stamina ?? 0);
    public static TimeSpan GetTimeUpToRecovery() => NotBuilt.Answer(MenuDefines.StaminaRecoverTime);
}
