using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

public enum AdventureMode { MainStory, Kizuna, Season, Clan, Elemental, Max }

/// <summary>A story that the player of stories can show.</summary>
public interface IAdventureData;

/// <summary>A story about the bonds with a character.</summary>
public sealed partial class AdventureKizunaData(int storyId, long clanId, Parcel? menuParcel, int isMovie, bool isDebugMenu) : IAdventureData
{
    public int StoryId { get; } = storyId;
    public long ClanId { get; } = clanId;
    public int IsMovie { get; } = isMovie;
    public bool IsDebugMenu { get; } = isDebugMenu;
    /// <summary>Where it leads back to.</summary>
    public MenuTransitionData TransitionData { get; } = new(MenuScenes.Home, menuParcel);
}

/// <summary>A story of an event.</summary>
/// <param name="isAlbum">Looked at again, from the home field.</param>
public abstract class AdventureEventData(long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu) : IAdventureData
{
    public long StoryId { get; } = storyId;
    public long EventId { get; } = eventId;
    public bool IsAlbum { get; } = isAlbum;
    public int IsMovie { get; } = isMovie;
    public bool IsDebugMenu { get; } = isDebugMenu;
    protected Parcel? MenuParcel { get; } = menuParcel;
}

public sealed partial class AdventureSeasonData(long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu) : AdventureEventData(storyId, eventId, isAlbum, menuParcel, isMovie, isDebugMenu);

public sealed partial class AdventureClanData(long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu) : AdventureEventData(storyId, eventId, isAlbum, menuParcel, isMovie, isDebugMenu);

public sealed partial class AdventureElementalEventData(long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu) : AdventureEventData(storyId, eventId, isAlbum, menuParcel, isMovie, isDebugMenu);
