namespace Client.DataModel.Tables;

/// <summary>The deck that new players have, and that anybody can add again. Only row 1 counts.</summary>
public sealed class DefaultDeckDataRecord : MasterRecord<long>
{
    [TextId] public string NameId = "";
    [Ref("ClanData")] public long ClanId;
    [Ref("FightSkin")] public long SkinId;
    [Ref("Sleeve")] public long SleeveId;
    [Ref("FightBG")] public long MatId;
    [Ref("Unit")] public long[] CardId = new long[40];
    [Member(typeof(TriggerId))] public long[] Trigger = new long[39];
}

public sealed class DefaultDeckDataTable : MasterTable<long, DefaultDeckDataRecord>;
