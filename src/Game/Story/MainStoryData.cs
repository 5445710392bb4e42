using Client.DataModel.Tables;
using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

/// <summary>An episode of the main story, and how the player goes through it.</summary>
public sealed partial class MainStoryData : IAdventureData
{
    public int Series { get; set; } = 1;
    public int Chapter { get; set; } = 1;
    public int Episode { get; set; } = 1;
    public int Difficulity { get; set; } = 1;
    public int IsMovie { get; set; }
    /// <summary>0: the half before the fight; 1: the half after it.</summary>
    public long Progress { get; set; }
    public bool IsFightSkip { get; set; }
    public long SelectDeckId { get; set; }
    /// <summary>To be told after the episode.</summary>
    public ModelItem? ModelFirstClearReward { get; set; }
    public bool IsDebugMenu { get; set; }

    public MainStoryDataRecord? MainStoryDataRecord => GameData.MainStoryDataTable?.Records.Find(row => (row.Series, row.Chapter, row.Episode, row.Difficulity) == (Series, Chapter, Episode, Difficulity));
    public long StoryId => MainStoryDataRecord?.Id ?? 0;
    public long[] MissionIds => MainStoryDataRecord?.StoryMissionId ?? [];

    public void ForwardProgress() => Progress = 1;
}
