using System.Globalization;
using System.Text.RegularExpressions;

namespace Sixfold.LocalServer;

/// <summary>
/// The pages in <c>Html/news</c>, named like <c>1-10-name.html</c>: how many weeks old, what kind (10 news, 11 update, 12 maintenance, 13 fixed,
/// 21 event, 22 shop, 23 campaign). Their dates move on with the weeks, so there is always something new.
/// A page with <c>&lt;meta name="banner" content="kites"&gt;</c> is announced with that banner of the home screen.
/// </summary>
internal static partial class News
{
    private const int PlainButton = 1, BannerButton = 2;
    /// <summary>The server's address as the game knows it, whatever its port: the game shows no pages from elsewhere.</summary>
    private const string Here = "http://localhost";

    private static readonly (string Path, string Title, string Banner, int Week, int Kind)[] Pages = [.. Read()];

    public static IEnumerable<GetInformationListResponse.InformationListParam> Of(MasterData data, DateTime now) => [.. Events(data, now), .. Written(now)];

    /// <summary>News of the events that are running. An event that comes back is news again.</summary>
    private static IEnumerable<GetInformationListResponse.InformationListParam> Events(MasterData data, DateTime now)
    {
        const int Event = 21, Rounds = 1000;
        (long Id, string Name, string Start, string End)?[] held =
        [
            Periods.SeasonEvent(data, now) is { } season ? (season.Id, season.EventNameId, season.StartDate, season.EndDate) : null,
            Periods.ClanEvent(data, now) is { } clan ? (clan.Id, $"CLAN_EVENT_NAME_{clan.Id}", clan.StartDate, clan.EndDate) : null,
            Periods.ElementalEvent(data, now) is { } elemental ? (elemental.Id, elemental.EventNameId, elemental.StartDate, elemental.EndDate) : null,
        ];
        foreach (var (id, name, start, end) in held.OfType<(long, string, string, string)>())
        {
            var since = Periods.Date(start) ?? now;
            yield return new()
            {
                InfoId = (int)(id * Rounds + (since - DateTime.UnixEpoch).Days / 7 % Rounds),
                Title = data.Get<TextTable>()[name]?.ja ?? name,
                InfoKind = Event,
                StartDate = since,
                EndDate = Periods.Date(end) ?? now,
                ButtonType = BannerButton,
                ButtonImageUri = $"banners/event/{id:D6},info",
                HtmlUri = $"{Here}/html/news/Event_{id}",
            };
        }
    }

    private static IEnumerable<GetInformationListResponse.InformationListParam> Written(DateTime now)
    {
        var monday = GameDay.Begin(now).AddDays(-GameDay.Weekday(now));
        return Pages.Select((page, i) => new GetInformationListResponse.InformationListParam
        {
            InfoId = i + 1,
            Title = page.Title,
            InfoKind = page.Kind,
            StartDate = monday.AddDays(-7 * page.Week),
            EndDate = monday.AddDays(365),
            ButtonType = page.Banner == "" ? PlainButton : BannerButton,
            ButtonImageUri = page.Banner == "" ? "" : $"banners/{page.Banner},{page.Banner}",
            HtmlUri = Here + page.Path,
        });
    }

    private static IEnumerable<(string Path, string Title, string Banner, int Week, int Kind)> Read()
    {
        var assembly = typeof(News).Assembly;
        var pages = assembly.GetManifestResourceNames().Where(name => name.StartsWith("/html/news/", StringComparison.Ordinal));
        foreach (var path in pages.Order(StringComparer.Ordinal))
        {
            var name = path.Split('/')[^1].Split('-');
            using var reader = new StreamReader(assembly.GetManifestResourceStream(path)!);
            var page = reader.ReadToEnd();
            var (week, kind) = (int.Parse(name[0], CultureInfo.InvariantCulture), int.Parse(name[1], CultureInfo.InvariantCulture));
            yield return (path, Title().Match(page).Groups[1].Value, Banner().Match(page).Groups[1].Value, week, kind);
        }
    }

    [GeneratedRegex("<title>(.*?)</title>")]
    private static partial Regex Title();

    [GeneratedRegex("<meta name=\"banner\" content=\"(.*?)\">")]
    private static partial Regex Banner();
}
