using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// The server's last answers for home, apart from the player's own state. They stay for the next visit, so nothing starts empty; a new login clears them.
/// </summary>
public sealed class HomeBoard
{
    private static readonly PerWorld<HomeBoard?> Last = new(() => null);

    private readonly string? _session = gv.Instance?.SessionId;

    public static HomeBoard Current => Last.Value is { } last && last._session == gv.Instance?.SessionId ? last : Last.Value = new();

    public bool HasNews { get; set; }
    public Dictionary<BannerCategory, GetBannerListResponse.BannerListParam[]> Banners { get; } = [];
    /// <summary>Presents that the player tried to take but had no room for: there is no need to announce them again.</summary>
    public HashSet<long> PresentsWithoutRoom { get; } = [];
    /// <summary>How long the gem shop's offers last, by their common id.</summary>
    public Dictionary<int, string> Deadlines { get; set; } = [];
}
