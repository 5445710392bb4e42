using Client.Scenes.Fight;

namespace Client.Scenes.Menus;

/// <summary>What is written on the room in which friends fight.</summary>
public static partial class RoomFightUtil
{
    /// <summary>A seat is free for the player.</summary>
    public static bool GetIsEntrable() => NotBuilt.Answer(false);
    public static bool GetIsFighting() => NotBuilt.Answer(false);
    public static void SetFightRole(FightRole role) => NotBuilt.Answer();
    /// <summary>The deck last chosen for such a fight is still there.</summary>
    public static bool GetHasUserDeck() => NotBuilt.Answer(false);
    /// <summary>Of a room in the lobby's list.</summary>
    public static T GetCustomProperty<T>(IReadOnlyDictionary<string, object> properties, string key, T defaultValue) => properties.TryGetValue(key, out var value) ? (T)value : defaultValue;
    /// <summary>Null when the seat is empty.</summary>
    public static SettingData.Player? GetSettingPlayerData(IReadOnlyDictionary<string, object> properties, string key) => NotBuilt.Answer<SettingData.Player>();
}
