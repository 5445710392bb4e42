using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>
/// What the server told home last, beside the player's own state. It stays for the next visit, so nothing starts empty; a new login forgets it.
/// </summary>
public sealed class HomeBoard
{
    private static readonly PerWorld<HomeBoard?> Last = new(() => null);

    private readonly string? _session = gv.Instance?.SessionId;

    public static HomeBoard Current => Last.Value is { } last && last._session == gv.Instance?.SessionId ? last : Last.Value = new();

    public bool HasNews { get; set; }
    public Dictionary<BannerCategory, GetBannerListResponse.BannerListParam[]> Banners { get; } = [];
    /// <summary>Presents that the player has tried to take without room for them: he knows that they wait.</summary>
    public HashSet<long> PresentsWithoutRoom { get; } = [];
    /// <summary>How long the gem shop's offers last, by what they have in common.</summary>
    public Dictionary<int, string> Deadlines { get; set; } = [];
}
