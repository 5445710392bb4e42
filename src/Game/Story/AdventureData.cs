using Client.DataModel.Tables;
using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

public enum AdventureMode { MainStory, Kizuna, Season, Clan, Elemental, Max }

/// <summary>A story that the story viewer can play: the rows it consists of, and where it leads.</summary>
public interface IAdventureData
{
    /// <summary>Whether it was started from the workshop, to which it then returns.</summary>
    bool GetIsDebugMenu();
    AdventureMode GetAdventureMode();
    MenuTransitionData GetTransitionData();
    string GetScenarioAssetBundleName();
    string GetScenarioAssetName();
    string GetChapterName();
    string GetEpisodeBookFileName();
    string GetSettingBookFileName();
    string GetScenarioLabel();
    /// <summary>The text that a skip shows instead; empty: none.</summary>
    string GetSynopsisTextKey();
    string TitleText { get; }
}

/// <summary>Builds the names of all kinds of stories in one place.</summary>
public abstract class AdventureData(AdventureMode mode) : IAdventureData
{
    protected abstract StoryNames Names { get; }

    public AdventureMode GetAdventureMode() => mode;
    public abstract bool GetIsDebugMenu();
    public abstract MenuTransitionData GetTransitionData();
    public abstract string GetSynopsisTextKey();
    public abstract string TitleText { get; }

    public string GetScenarioAssetBundleName() => Names.Bundle;
    public string GetScenarioAssetName() => Names.Set;
    public string GetChapterName() => Names.Chapter;
    public string GetEpisodeBookFileName() => Names.Book;
    public string GetSettingBookFileName() => Names.Settings;
    public string GetScenarioLabel() => Names.Label;
}

/// <summary>A story about the bond with a character.</summary>
public sealed class AdventureKizunaData(int storyId, long clanId, Parcel? menuParcel, int isMovie, bool isDebugMenu) : AdventureData(AdventureMode.Kizuna)
{
    private CharacterStoryDataRecord? _record;

    public int StoryId { get; set; } = storyId;
    public long ClanId { get; set; } = clanId;
    public int IsMovie { get; set; } = isMovie;
    public bool IsDebugMenu { get; set; } = isDebugMenu;
    public MenuTransitionData TransitionData { get; set; } = new(MenuScenes.Home, menuParcel);
    public long CharacterId => (_record ??= GameData.CharacterStoryDataTable?[StoryId])?.CharacterId ?? 0;

    protected override StoryNames Names => StoryNames.Bond(CharacterId, StoryId, IsMovie);
    public override bool GetIsDebugMenu() => IsDebugMenu;
    public override MenuTransitionData GetTransitionData() => TransitionData;
    public override string GetSynopsisTextKey() => "";
    public override string TitleText => GameData.GetLocalizedText($"CHARACTER_STORY_NAME_{StoryId}");
}

/// <summary>A story of an event.</summary>
/// <param name="storyId">The story's id.</param>
/// <param name="eventId">The event's id.</param>
/// <param name="isAlbum">The story is replayed from home.</param>
/// <param name="menuParcel">For the menu to which the story returns.</param>
public abstract class AdventureEventData(AdventureMode mode, long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu)
    : AdventureData(mode)
{
    private MenuTransitionData? _transition;

    public long StoryId { get; set; } = storyId;
    public long EventId { get; set; } = eventId;
    public bool IsAlbum { get; set; } = isAlbum;
    public int IsMovie { get; set; } = isMovie;
    public bool IsDebugMenu { get; set; } = isDebugMenu;
    /// <summary>False if the story leads straight into a fight.</summary>
    public virtual bool Progress => true;

    /// <summary>Where the story leads. The place "Adventure" without a parcel means: on to the fight that has been set up.</summary>
    public MenuTransitionData TransitionData
    {
        get => _transition ??= IsAlbum || Progress ? ToMenu : new(MenuScenes.Adventure, null);
        set => _transition = value;
    }

    /// <summary>The way back to the event, for a story before a fight that hasn't been set up.</summary>
    public MenuTransitionData ToMenu => new(IsAlbum ? MenuScenes.Home : EventMenu, menuParcel);

    protected abstract MenuScenes EventMenu { get; }
    protected override StoryNames Names => StoryNames.Event(GetAdventureMode().ToString(), EventId, StoryId, IsMovie);
    public override bool GetIsDebugMenu() => IsDebugMenu;
    public override MenuTransitionData GetTransitionData() => TransitionData;
    public override string GetSynopsisTextKey() => "";
    public override string TitleText => GameData.GetLocalizedText($"{GetAdventureMode().ToString().ToUpperInvariant()}_EVENT_STORY_NAME_{StoryId}");
}

public sealed class AdventureSeasonData(long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu)
    : AdventureEventData(AdventureMode.Season, storyId, eventId, isAlbum, menuParcel, isMovie, isDebugMenu)
{
    private const int BeforeBoss = 2;

    public override bool Progress => GameData.SeasonEventStoryTable?[StoryId] is { ReleaseCondition: not BeforeBoss };
    protected override MenuScenes EventMenu => MenuScenes.SeasonEvent;
    public override string GetSynopsisTextKey() => $"ADVENTURE_SEASON_SYNOPSIS_{StoryId}";
}

public sealed class AdventureClanData(long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu)
    : AdventureEventData(AdventureMode.Clan, storyId, eventId, isAlbum, menuParcel, isMovie, isDebugMenu)
{
    protected override MenuScenes EventMenu => MenuScenes.ClanEvent;
    public override string GetSynopsisTextKey() => $"ADVENTURE_CLAN_SYNOPSIS_{StoryId}";
}

public sealed class AdventureElementalEventData(long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu)
    : AdventureEventData(AdventureMode.Elemental, storyId, eventId, isAlbum, menuParcel, isMovie, isDebugMenu)
{
    private const int BeforeFight = 1;

    public override bool Progress => GameData.ElementalEventStoryTable?[StoryId] is { PlayType: not BeforeFight };
    protected override MenuScenes EventMenu => MenuScenes.ElementalEvent;
}
