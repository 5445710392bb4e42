namespace Client.DataModel.Tables;

/// <summary>Rarities that a pack shows off, C to RRR.</summary>
[Ref("Gacha")]
public sealed class LotteryRarityGroupRecord : MasterRecord<long>
{
    public bool[] IsPickups = new bool[4];
}

public sealed class LotteryRarityGroupTable : MasterTable<long, LotteryRarityGroupRecord>;
