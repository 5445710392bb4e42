namespace Client.Scenes.Menus;

public static class TimeTexts
{
    /// <summary>How long something still takes, with its units: "1:59" could be minutes.</summary>
    public static string Wait(TimeSpan wait)
    {
        var minutes = Math.Max(1, (int)Math.Ceiling(wait.TotalMinutes));
        var (hours, rest) = (minutes / 60, minutes % 60);
        string[] parts =
        [
            hours > 0 ? GameData.GetLocalizedText("MENUS_WAIT_HOURS", hours) : "",
            rest > 0 ? GameData.GetLocalizedText("MENUS_WAIT_MINUTES", rest) : "",
        ];
        return string.Join(' ', parts.Where(part => part != ""));
    }
}
