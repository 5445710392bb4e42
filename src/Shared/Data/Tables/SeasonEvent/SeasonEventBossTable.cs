/*
 * Boss rows belong to a season event through SeasonEventId, and PrizeGroupId leads to the
 * SeasonEventPrize rows that list the prizes.
 */
namespace Client.DataModel.Tables;

/// <summary>The last fight of the board.</summary>
public sealed class SeasonEventBossRecord : MasterRecord<long>
{
    [Group("SeasonEvent.Id")] public long SeasonEventId;
    [Ref("Character")] public long CharacterId;
    [Ref("Deck")] public long DeckId;
    public long PrizeGroupId;
    public long FightLevel;
}

public sealed class SeasonEventBossTable : MasterTable<long, SeasonEventBossRecord>;
