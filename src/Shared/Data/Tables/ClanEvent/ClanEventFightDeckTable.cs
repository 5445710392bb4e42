/*
 * Sets up an event's fights: the opponent, deck, rules, missions, entry cost and drops. An event
 * finds its fights through FightDeckGroupId, which matches GroupId here, so several rows can
 * belong to one event.
 */
namespace Client.DataModel.Tables;

/// <summary>A fight of an event.</summary>
public sealed class ClanEventFightDeckRecord : MasterRecord<long>
{
    [Group("ClanEvent.FightDeckGroupId")] public long GroupId;
    [Ref("Character")] public int CharacterId;
    public int ChallengeItemConsumption;
    public int FightersGrade;
    public int StoryLevel;
    public int Difficulty;
    [Ref("FightRule")] public int FightRule;
    [Ref("FightPowerAdjustment")] public int PowerAdjust;
    [Ref("Deck")] public long DeckId;
    [Ref("Mission")] public long[] MissionId = new long[3];
    /// <summary>
    /// The number of a group of ClanEventDropItemRecord rows, not the id of an item.
    /// </summary>
    public int DropItemId;
    public int DropStoryPoint;
    public int DailyFightCount;
    public bool EnableQuickFight;
}

public sealed class ClanEventFightDeckTable : MasterTable<long, ClanEventFightDeckRecord>;
