namespace Client.DataModel.Tables;

/// <summary>A card of a prepared deck, one row per copy.</summary>
public sealed class DeckItemRecord : MasterRecord<long>
{
    [Group("Deck.GroupId", "DeckRankFightCpu.GroupId")] public long GroupId;
    [Ref("Unit")] public long UnitId;
    [Member(typeof(TriggerId))] public byte TriggerId;
}

public sealed class DeckItemTable : MasterTable<long, DeckItemRecord>;
