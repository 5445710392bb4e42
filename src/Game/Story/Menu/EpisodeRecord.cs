using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus.Story;

/// <summary>An episode, and the player's progress in it. Missing data reads as empty, 0 or false; an unknown episode is closed.</summary>
public sealed class EpisodeRecord(MainStoryDataRecord? localRecord)
{
    private const byte Fight = 1;

    public EpisodeRecord(gv.UserStory serverRecord) : this(GameData.MainStoryDataTable?[serverRecord.StoryId]) => ServerRecord = serverRecord;

    public MainStoryDataRecord? LocalRecord { get; set; } = localRecord;
    /// <summary>Null for an episode that the player hasn't reached.</summary>
    public gv.UserStory? ServerRecord { get; set; }
    /// <summary>Home skins are given elsewhere.</summary>
    public MainStoryRewardGroupRecord? RewardRecord { get; set; } = localRecord == null ? null
        : GameData.MainStoryRewardGroupTable?.Records.Find(row => row.RewordGroupId == localRecord.RewordGroupId && row.Type != (int)gv.ItemType.HomeSkin);

    public long StoryId => LocalRecord?.Id ?? 0;
    public int Series => LocalRecord?.Series ?? 0;
    public int Chapter => LocalRecord?.Chapter ?? 0;
    public int Episode => LocalRecord?.Episode ?? 0;
    public int Ride => LocalRecord?.Ride ?? 0;
    public int Difficulity => LocalRecord?.Difficulity ?? 0;
    public bool IsChapterEnd => LocalRecord?.ChapterLast > 0;
    public bool IsSeriesEnd => LocalRecord?.ChapterLast == 2;
    public bool IsClose => LocalRecord == null || gv.Instance?.My?.Fg < LocalRecord.ReleaseCondition;
    public int OpenFG => LocalRecord?.ReleaseCondition ?? 0;
    public bool HasBattle => LocalRecord?.SquareType == Fight;
    public bool IsNew => ServerRecord?.IsNew ?? false;
    public bool IsClear => ServerRecord?.IsClear ?? false;
    /// <summary>The episode is cleared, and so are all missions of its fight, if it has one.</summary>
    public bool IsComplete => IsClear && (!HasBattle || ClearMissions.All(done => done));
    public bool[] ClearMissions => [ServerRecord?.MissionCleared1 ?? false, ServerRecord?.MissionCleared2 ?? false, ServerRecord?.MissionCleared3 ?? false];
    public string TitleText => GameData.GetLocalizedText($"STORY_EPISODE_CAPTION_{Series:D2}{Chapter:D2}{Episode:D2}");
    public long ObjectId => RewardRecord?.ItemId ?? 0;
    public int ItemCount => RewardRecord?.Count ?? 0;
    public int UseStamina => LocalRecord?.Stamina ?? 0;
    public bool IsFiexdDeck => LocalRecord is { MyDeckId: not 0 };
    public long MyClanId => LocalRecord == null ? 0 : GameData.CharacterIdToClanId(LocalRecord.MyCharId);
    public long EmCharId => LocalRecord?.EmCharId ?? 0;

    /// <summary>There is a variant with films.</summary>
    public bool ShouldMovieCache => Movies.Any();
    /// <summary>All films of the variant have been fetched.</summary>
    public bool HasMovieCache => LocalRecord != null && Movies.All(name => FileHelper.ExistsFileAt(GameData.ToMovieAssetBundlePath(name)));

    private IEnumerable<string> Movies => (LocalRecord?.MovieName ?? []).Where(name => !string.IsNullOrEmpty(name));

    public MissionRecord? GetMissionRecord(int index) =>
        LocalRecord == null ? null : GameData.MissionTable?[LocalRecord.StoryMissionId[Math.Clamp(index, 0, 2)]];

    /// <summary>The special rules of its fight.</summary>
    public string[] GetRuleTextList()
    {
        if (LocalRecord == null) return [Text("STORY_EPISODE_RULE_NOTHING")];
        var rules = new List<string>();
        if (IsFiexdDeck)
        {
            var clan = LocalRecord.OverrideClanId != 0
                ? GameData.ClanIdToClanName(LocalRecord.OverrideClanId)
                : GameData.CharacterIdToClanName(LocalRecord.MyCharId);
            rules.Add(Text("STORY_EPISODE_RULE_FIXED_DECK", GameData.CharacterIdToCharacterName(LocalRecord.MyCharId), clan));
        }

        if (LocalRecord.PowerAdjust != 0) rules.Add(Text($"STORY_EPISODE_RULE_POWER_ADJUST{LocalRecord.PowerAdjust:D2}", LocalRecord.PowerAdjust));
        if (LocalRecord.FightRule != 0) rules.Add(Text($"STORY_EPISODE_RULE_FIGHT_RULE{LocalRecord.FightRule:D2}", LocalRecord.FightRule));
        if (!LocalRecord.ShouldMyMulligan) rules.Add(Text("STORY_EPISODE_RULE_CANT_MULLIGAN"));
        return rules.Count > 0 ? [.. rules] : [Text("STORY_EPISODE_RULE_NOTHING")];
    }

    private static string Text(string key, params object[] argv) => string.Format(GameData.GetLocalizedText(key), argv);
}
