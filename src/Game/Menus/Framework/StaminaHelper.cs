using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Stamina recovers by itself, a point every few minutes. Between two answers of the server the game keeps count.</summary>
public static class StaminaHelper
{
    public static int GetStamina()
    {
        UpdateStamina();
        return gv.Instance?.My?.Stamina ?? 0;
    }

    /// <summary>The time until the next point.</summary>
    public static TimeSpan GetTimeUpToRecovery()
    {
        UpdateStamina();
        return gv.Instance?.My is { } my ? MenuDefines.StaminaRecoverTime - (Director.CurrentTime - my.LastRecoveredTime) : MenuDefines.StaminaRecoverTime;
    }

    /// <summary>The time until the stamina is full.</summary>
    public static TimeSpan GetTimeUpToFull() =>
        GetTimeUpToRecovery() + Math.Max(0, (gv.Instance?.My?.MaxStamina ?? 0) - GetStamina() - 1) * MenuDefines.StaminaRecoverTime;

    /// <summary>The player's largest tea that wouldn't be partly wasted, otherwise the smallest; null without any.</summary>
    public static RecoverStaminaRecord? FindTea()
    {
        var room = (gv.Instance?.My?.MaxStamina ?? 0) - GetStamina();
        var owned = (GameData.RecoverStaminaTable?.Records ?? [])
            .Where(tea => gv.Instance?.UserItemList?.Exists(item => item.ItemId == tea.ItemId && item.Count > 0) == true)
            .OrderBy(tea => tea.RecoverStaminaAmount).ToArray();
        return Array.FindLast(owned, tea => tea.RecoverStaminaAmount <= room) ?? owned.FirstOrDefault();
    }

    private static void UpdateStamina()
    {
        var player = gv.Instance;
        if (player?.My is not { } my) return;
        var (stamina, since) = StaminaClock.At(my.Stamina, my.MaxStamina, my.LastRecoveredTime, Director.CurrentTime);
        if ((stamina, since) != (my.Stamina, my.LastRecoveredTime)) player.updateStamina(stamina, since);
    }
}
