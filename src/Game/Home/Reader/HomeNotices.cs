using System.Globalization;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Which of the last week's notices the player hasn't opened, and whether the news button has a mark.</summary>
public static class HomeNotices
{
    private const int RecentDays = 7;

    public static void Take(GetInformationListResponse response)
    {
        var recent = response.InformationList.Where(notice => (Director.CurrentTime - notice.StartDate).Days < RecentDays).ToArray();
        // An unreadable record counts as none: it is written again.
        var read = GameData.GetReadInformationIdList([]) ?? [];
        var lastVisit = GameData.GetLastOpenInformationDateTime(DateTime.MinValue);
        var (kept, unread, isMarked) = (new JsonMap(), 0, false);
        foreach (var notice in recent)
        {
            var id = notice.InfoId.ToString(CultureInfo.InvariantCulture);
            var isNew = !read.ContainsKey(id);
            var isRead = !isNew && read[id] is true;
            kept[id] = isRead;
            if (!isRead) unread++;
            isMarked |= isNew || lastVisit == DateTime.MinValue || notice.StartDate > lastVisit;
        }

        GameData.SetReadInformationIdList(recent.Length > 0 ? kept : null);
        HomeBoard.Current.HasNews = isMarked;
        gv.Instance?.updateUnreadInformationCount(unread);
    }
}
