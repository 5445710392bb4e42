using System.Globalization;

namespace Client.Scenes.Menus;

/// <summary>When something ends, as people say it: the weekday if it's soon, otherwise the date.</summary>
public static class EventDates
{
    private const int Near = 6;

    public static string Text(string? date) => Periods.Date(date ?? "") is { } end ? Text(end, Director.CurrentTime) : "";

    public static string Text(DateTime end, DateTime now)
    {
        var form = end.Date <= now.Date ? "'today,' H:mm" : (end.Date - now.Date).TotalDays <= Near ? "dddd, H:mm" : "d MMMM, H:mm";
        return end.ToString(form, CultureInfo.InvariantCulture);
    }
}
