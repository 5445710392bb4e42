using Client.DataModel.Tables;
using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

public enum AdventureMode { MainStory, Kizuna, Season, Clan, Elemental, Max }

/// <summary>A story that the player of stories can show: which rows it is made of, and where it leads.</summary>
public interface IAdventureData
{
    /// <summary>Started from the workshop, it returns there.</summary>
    bool GetIsDebugMenu();
    AdventureMode GetAdventureMode();
    MenuTransitionData GetTransitionData();
    string GetScenarioAssetBundleName();
    string GetScenarioAssetName();
    string GetChapterName();
    string GetEpisodeBookFileName();
    string GetSettingBookFileName();
    string GetScenarioLabel();
    /// <summary>What a skip tells instead; empty = nothing.</summary>
    string GetSynopsisTextKey();
    string TitleText { get; }
}

/// <summary>The names of all stories are made in one place.</summary>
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

/// <summary>A story about the bonds with a character.</summary>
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
/// <param name="storyId">Its number.</param>
/// <param name="eventId">Its event.</param>
/// <param name="isAlbum">Looked at again, from the home field.</param>
/// <param name="menuParcel">For the menu that it leads back to.</param>
public abstract class AdventureEventData(AdventureMode mode, long storyId, long eventId, bool isAlbum, Parcel? menuParcel, int isMovie, bool isDebugMenu)
    : AdventureData(mode)
{
    private MenuTransitionData? _transition;

    public long StoryId { get; set; } = storyId;
    public long EventId { get; set; } = eventId;
    public bool IsAlbum { get; set; } = isAlbum;
    public int IsMovie { get; set; } = isMovie;
    public bool IsDebugMenu { get; set; } = isDebugMenu;
    /// <summary>False: the story leads straight into a fight.</summary>
    public virtual bool Progress => true;

    /// <summary>Where the story leads. A place without a parcel, "Adventure", means: on to the fight that is set up.</summary>
    public MenuTransitionData TransitionData
    {
        get => _transition ??= IsAlbum || Progress ? ToMenu : new(MenuScenes.Adventure, null);
        set => _transition = value;
    }

    /// <summary>The way back to the event, for a story before a fight that nobody has set up.</summary>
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
