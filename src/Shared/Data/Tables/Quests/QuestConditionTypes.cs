namespace Client.DataModel.Tables;

/// <summary>What quests count: the conditions in <c>QuestCondition</c>.</summary>
public enum QuestConditionTypes
{
    WinWithClan = 1,
    Win = 2,
    Fight = 3,
    WinRanked = 4,
    CraftCard = 8,
    SaveDeck = 9,
    ClearEpisode = 10,
    OpenPack = 11,
    BeatFighter = 12,
    ClearTraining = 13,
    /// <summary>Never reported: the day's other missions are counted.</summary>
    DoMissions = 14,
    /// <summary>Of one kind: its number follows the deck's clan.</summary>
    WinOfKind = 15,
    BeatCharacter = 20,
    /// <summary>Never reported: it's looked up.</summary>
    ReachRank = 21,
    /// <summary>On the board of the dice game.</summary>
    ThrowDie = 101,
    /// <summary>At a Fold's fair.</summary>
    Draw = 102,
}
