namespace Client.DataModel.Tables;

/// <summary>Power added to all units. Entry 0 is the player, 1 the opponent.</summary>
public sealed class FightPowerAdjustmentRecord : MasterRecord<int>
{
    public int[] Values = new int[2];
}

public sealed class FightPowerAdjustmentTable : MasterTable<int, FightPowerAdjustmentRecord>;
