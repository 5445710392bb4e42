/*
 * Each row joins an event, a character and a deck, and PrizeGroupId selects the SeasonEventPrize
 * rows that share its number.
 */
namespace Client.DataModel.Tables;

/// <summary>A fight on the board.</summary>
public sealed class SeasonEventFightRecord : MasterRecord<long>
{
    [Ref("SeasonEvent")] public long SeasonEventId;
    [Ref("Character")] public long CharacterId;
    [Ref("Deck")] public long DeckId;
    public long PrizeGroupId;
    public long FightLevel;
}

public sealed class SeasonEventFightTable : MasterTable<long, SeasonEventFightRecord>;
