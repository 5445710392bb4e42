namespace Client.Scenes.Menus;

/// <summary>Texts on what the player has, and what is left of it after a price.</summary>
public static class PurseText
{
    /// <summary>What the player has, and what would be left. If there isn't enough, only what the player has.</summary>
    public static string Left(long held, long price) =>
        held < price ? $"{held:N0}" : GameData.GetLocalizedTextWithFormat("MENUS_COUNT_LEFT", held, held - price);

    /// <summary>The most that can be taken at once: "all" only if the rest wouldn't pay for another one.</summary>
    public static string Most(int count, long left, long price) =>
        GameData.GetLocalizedTextWithFormat(left >= 0 && left < price ? "MENUS_COUNT_ALL" : "MENUS_COUNT_MOST", count);
}
