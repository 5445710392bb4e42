/*
 * Sets up a fight much like ChallengeRecord, with characters, decks and a reward, but adds a start
 * date and a goal type and has no shuffle or mulligan switches.
 */
namespace Client.DataModel.Tables;

/// <summary>A fight outside the other lists.</summary>
public sealed class ExtraFightRecord : MasterRecord<long>
{
    public int ChallengeType;
    [Ref("ClanData")] public int ClanId;
    public int Number;
    public int GoalType;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    [Ref("Character")] public long MyCharId;
    [Ref("Deck")] public long MyDeckId;
    [Ref("Character")] public long EmCharId;
    /// <summary>
    /// Refers to Deck rows by Id, not by their GroupId.
    /// </summary>
    [Ref("Deck")] public long[] DeckGroupId = new long[1];
    public int ItemType;
    [Reward("ItemType", "Count")] public long ItemId;
    public int Count;
    [Date] public string StartDate = "";
}

public sealed class ExtraFightTable : MasterTable<long, ExtraFightRecord>;
