using System.Text.RegularExpressions;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Links of pages that lead out of the game.</summary>
public static partial class WebViewHelper
{
    /// <summary>Opens an address in the system's browser.</summary>
    public static void OpenURL(string url)
    {
        if (IsUrl(url)) Device.OpenUrl(IsPassUserData_(url) ? AddUserDataQuery_(url.Split('?')[0]) : url);
    }

    public static bool IsUrl(string? input) => !string.IsNullOrEmpty(input) && WebAddress().IsMatch(input);

    /// <summary>
    /// Players enter competitions on pages that want to know who they are. Only the hosts named in the settings are told, and over a secure connection.
    /// </summary>
    public static bool IsPassUserData_(string url) => AsksForPlayer(url) && MayKnowPlayer(url, Director.CompetitionHosts);

    internal static bool MayKnowPlayer(string url, IEnumerable<string> hosts) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps
        && address.IsDefaultPort && hosts.Contains(address.Host, StringComparer.OrdinalIgnoreCase);

    private static bool AsksForPlayer(string url) =>
        url.Split('?') is [_, var query, ..] && query.Split('&').Any(part => part.Split('=') is ["isCompetition", "true"]);

    internal static string AddUserDataQuery_(string url) => gv.Instance?.My is not { } my ? url
        : $"{url};competition_text_field1={Uri.EscapeDataString(my.Name)};;competition_text_field2={my.Id}";

    [GeneratedRegex(@"\As?https?://[-_.!~*'()a-zA-Z0-9;/?:@&=+$,%#]+\z")]
    private static partial Regex WebAddress();
}
