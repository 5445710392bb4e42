using Nexa;

namespace Client.Scenes.Menus.ClanEvent;

/// <summary>The pictures of the clan event that is on.</summary>
public sealed partial class ClanEventLoadAssets : Component
{
    public enum AssetType { Banner, CharacterBust, Title, Count }

    public GetClanEventListResponse.ClanEventListParam? GetEventInfo() => NotBuilt.Answer<GetClanEventListResponse.ClanEventListParam>();
    public Texture? GetEventTexture(long eventId, AssetType type) => NotBuilt.Answer<Texture>();
}
