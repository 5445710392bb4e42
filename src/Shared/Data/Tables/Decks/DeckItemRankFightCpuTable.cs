namespace Client.DataModel.Tables;

/// <summary>A card of a ranked opponent; they take theirs from <see cref="DeckItemTable"/>.</summary>
public sealed class DeckItemRankFightCpuRecord : MasterRecord<long>
{
    public long GroupId;
    [Ref("Unit")] public long UnitId;
    [Member(typeof(TriggerId))] public byte TriggerId;
}

public sealed class DeckItemRankFightCpuTable : MasterTable<long, DeckItemRankFightCpuRecord>;
