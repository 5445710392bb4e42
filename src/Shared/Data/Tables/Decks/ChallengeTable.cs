/*
 * Sets up a fight in full: characters, decks, shuffle and mulligan switches for each side, and a
 * reward. A deck id leads to a Deck row, whose GroupId in turn selects the cards in DeckItem.
 */
namespace Client.DataModel.Tables;

/// <summary>A fight with fixed decks on both sides.</summary>
public sealed class ChallengeRecord : MasterRecord<long>
{
    public int GroupId;
    [Ref("ClanData")] public int ClanId;
    [TextId] public string NameId = "";
    [TextId] public string DescId = "";
    [Ref("Character")] public long MyCharId;
    [Ref("Deck")] public long MyDeckId;
    [Ref("Character")] public long EmCharId;
    /// <summary>
    /// Holds ids of Deck rows despite its name, in an array of one.
    /// </summary>
    [Ref("Deck")] public long[] DeckGroupId = new long[1];
    public bool ShouldMyShuffle;
    public bool ShouldEmShuffle;
    public bool ShouldMyMulligan;
    public bool ShouldEmMulligan;
    public byte PrimitiveType;
    public int ItemType;
    [Reward("ItemType", "Count")] public long ItemId;
    public int Count;
}

public sealed class ChallengeTable : MasterTable<long, ChallengeRecord>;
