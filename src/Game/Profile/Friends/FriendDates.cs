namespace Client.Scenes.Menus;

/// <summary>How long ago a player was online, in words.</summary>
public static class FriendDates
{
    /// <summary>Minutes for which a player still counts as online.</summary>
    private const int Here = 5;

    /// <summary>In whole days, hours or minutes, rounded down.</summary>
    public static string GetTextLastLoginDate(TimeSpan away) =>
        away.TotalDays > 1 ? Text("DAYS", (int)away.TotalDays)
        : away.TotalHours > 1 ? Text("HOURS", (int)away.TotalHours)
        : away.TotalMinutes < Here ? GameData.GetLocalizedText("HOME_FRIEND_LIST_DATE_NOW")
        : Text("MINUTES", (int)away.TotalMinutes);

    private static string Text(string unit, int count) =>
        string.Format(GameData.GetLocalizedText($"HOME_FRIEND_LIST_DATE_{(count == 1 ? "ONE_" : "")}{unit}"), count);
}
