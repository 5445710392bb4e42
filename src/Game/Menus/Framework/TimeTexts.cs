namespace Client.Scenes.Menus;

public static class TimeTexts
{
    /// <summary>How long something still takes, with its units: "1:59" could be minutes.</summary>
    public static string Wait(TimeSpan wait)
    {
        var minutes = Math.Max(1, (int)Math.Ceiling(wait.TotalMinutes));
        return minutes < 60 ? GameData.GetLocalizedTextWithFormat("MENUS_WAIT_MINUTES", minutes) : GameData.GetLocalizedTextWithFormat("MENUS_WAIT_HOURS", minutes / 60, minutes % 60);
    }
}
