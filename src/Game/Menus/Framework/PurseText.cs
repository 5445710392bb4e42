namespace Client.Scenes.Menus;

/// <summary>What one has, and what is left of it for a price.</summary>
public static class PurseText
{
    /// <summary>What one has, and what is left of it then. A purse that holds too little tells only what is in it.</summary>
    public static string Left(long held, long price) =>
        held < price ? $"{held:N0}" : GameData.GetLocalizedTextWithFormat("MENUS_COUNT_LEFT", held, held - price);

    /// <summary>The most that one may take at once: "all" only where what is left pays for no more.</summary>
    public static string Most(int count, long left, long price) =>
        GameData.GetLocalizedTextWithFormat(left >= 0 && left < price ? "MENUS_COUNT_ALL" : "MENUS_COUNT_MOST", count);
}
