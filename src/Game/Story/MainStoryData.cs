using Client.DataModel.Tables;
using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Server.Common;

namespace Client.Scenes.Adventure;

/// <summary>An episode of the main story, and how the player plays through it.</summary>
public sealed class MainStoryData() : AdventureData(AdventureMode.MainStory)
{
    private const byte Fight = 1;

    private int _series = 1, _chapter = 1, _episode = 1, _difficulity = 1;
    private MainStoryDataRecord? _record;
    private bool _looked;

    /// <summary>Continues a story that was interrupted. If it no longer exists, the first one begins.</summary>
    public MainStoryData(long storyId, long progress, long deckId, bool isFightSkip, long clearRewardObjectId) : this()
    {
        if (GameData.MainStoryDataTable?[storyId] is not { } story) return;
        (Series, Chapter, Episode, Difficulity) = (story.Series, story.Chapter, story.Episode, story.Difficulity);
        (Progress, SelectDeckId, IsFightSkip) = (progress, deckId, isFightSkip);
        if (clearRewardObjectId >= 1) ModelFirstClearReward = new(clearRewardObjectId, 1);
    }

    public int Series { get => _series; set => Choose(ref _series, value); }
    public int Chapter { get => _chapter; set => Choose(ref _chapter, value); }
    public int Episode { get => _episode; set => Choose(ref _episode, value); }
    public int Difficulity { get => _difficulity; set => Choose(ref _difficulity, value); }
    /// <summary>1: the variant with films.</summary>
    public int IsMovie { get; set; }
    /// <summary>0: the half before the fight; 1: the half after it.</summary>
    public long Progress { get; set; }
    public bool IsFightSkip { get; set; }
    public long SelectDeckId { get; set; }
    /// <summary>The reward to announce after the episode.</summary>
    public ModelItem? ModelFirstClearReward { get; set; }
    public bool IsDebugMenu { get; set; }

    public MainStoryDataRecord? MainStoryDataRecord
    {
        get
        {
            if (!_looked) _record = GameData.MainStoryDataTable?.Records.Find(IsThis);
            _looked = true;
            return _record;
        }
    }

    private bool IsThis(MainStoryDataRecord row) => (row.Series, row.Chapter, row.Episode, row.Difficulity) == (Series, Chapter, Episode, Difficulity);

    public long StoryId => MainStoryDataRecord?.Id ?? 0;
    public int UseStamina => MainStoryDataRecord?.Stamina ?? 0;
    public bool HasStoryFight => MainStoryDataRecord?.SquareType == Fight;
    public override string TitleText => GameData.GetLocalizedText($"EPISODE_NAME_{Series:D2}{Chapter:D2}{Episode:D2}");
    /// <summary>Who begins: 1 the player, 2 the computer, otherwise the fight decides.</summary>
    public byte PreemptiveType => MainStoryDataRecord!.PrimitiveType;
    public long FixedDeckId => MainStoryDataRecord!.MyDeckId;
    public bool IsFixedDeck => FixedDeckId != 0;
    public bool ShouldShuffleP1 => MainStoryDataRecord!.ShouldMyShuffle;
    public bool ShouldMulliganP1 => MainStoryDataRecord!.ShouldMyMulligan;
    public bool ShouldShuffleP2 => MainStoryDataRecord!.ShouldEmShuffle;
    public bool ShouldMulliganP2 => MainStoryDataRecord!.ShouldEmMulligan;
    /// <summary>A number whose bits say who may redraw their hand: 1 the player, 2 the computer.</summary>
    public int MulliganMode => (ShouldMulliganP1 ? 1 : 0) | (ShouldMulliganP2 ? 2 : 0);
    public long[] EnemyDeckIds => [.. (MainStoryDataRecord?.DeckGroupId ?? []).Where(id => id != 0)];
    public long[] MissionIds => MainStoryDataRecord?.StoryMissionId ?? [];
    public int FightRule => MainStoryDataRecord?.FightRule ?? 0;
    public int PowerAdjust => MainStoryDataRecord?.PowerAdjust ?? 0;
    public long IndividualId => MainStoryDataRecord?.IndividualId ?? 0;
    /// <summary>Whether a character is the opponent, or elsewhere in the story, and so can't sit at the player's table.</summary>
    public bool IsTaken(long individual) => individual == IndividualId || MainStoryDataRecord?.AwayIndividualIds.Contains(individual) == true;
    public long OverrideFightSkinId => MainStoryDataRecord?.ChangeFightSkinId ?? 0;

    public void ForwardProgress() => Progress = 1;

    /// <summary>The episode's missions, with those that the player has achieved.</summary>
    public SettingData.Mission[] GetMissions()
    {
        var played = gv.Instance?.UserStoriesList?.Find(story => story.StoryId == StoryId);
        bool[] cleared = [played?.MissionCleared1 == true, played?.MissionCleared2 == true, played?.MissionCleared3 == true];
        return [.. MissionIds.Zip(cleared, (id, done) => new SettingData.Mission { Id = id, Cleared = done })];
    }

    protected override StoryNames Names => StoryNames.Main(Series, Chapter, Episode, IsMovie, Progress < 1 ? 'a' : 'b');
    /// <summary>Only set by the workshop, which players don't have.</summary>
    public override bool GetIsDebugMenu() => IsDebugMenu;
    /// <summary>For an episode, the viewer itself decides where it leads.</summary>
    public override MenuTransitionData GetTransitionData() => throw new NotSupportedException("Only other stories tell where they lead");
    public override string GetSynopsisTextKey() => $"ADVENTURE_SYNOPSIS_{Series:D2}{Chapter:D2}{Episode:D2}{(Progress < 1 ? 'A' : 'B')}";

    private void Choose(ref int part, int value) => (part, _looked) = (value, false);
}
