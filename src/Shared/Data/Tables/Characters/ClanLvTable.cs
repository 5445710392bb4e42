/*
 * Pairs a clan and level with the points required and a reward; Id is separate from Level.
 */
namespace Client.DataModel.Tables;

/// <summary>A level of a clan's experience.</summary>
public sealed class ClanLvRecord : MasterRecord<long>
{
    [Ref("ClanData")] public int ClanId;
    public int Level;
    public int PtRequired;
    [Reward] public long ItemId;
    public int Type;
    public int Count;
}

public sealed class ClanLvTable : MasterTable<long, ClanLvRecord>;
