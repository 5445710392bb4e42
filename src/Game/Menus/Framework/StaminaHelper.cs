using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Stamina comes back by itself, a point every few minutes. Between two answers of the server the game counts on.</summary>
public static class StaminaHelper
{
    public static int GetStamina()
    {
        UpdateStamina();
        return gv.Instance?.My?.Stamina ?? 0;
    }

    /// <summary>Until the next point.</summary>
    public static TimeSpan GetTimeUpToRecovery()
    {
        UpdateStamina();
        return gv.Instance?.My is { } my ? MenuDefines.StaminaRecoverTime - (Director.CurrentTime - my.LastRecoveredTime) : MenuDefines.StaminaRecoverTime;
    }

    private static void UpdateStamina()
    {
        var player = gv.Instance;
        if (player?.My is not { } my) return;
        var (stamina, since) = StaminaClock.At(my.Stamina, my.MaxStamina, my.LastRecoveredTime, Director.CurrentTime);
        if (stamina != my.Stamina) player.updateStamina(stamina, since);
    }
}
