namespace Client.DataModel.Tables;

/// <summary>Damage at the start and until defeat. Entry 0 is the player, 1 the opponent.</summary>
public sealed class FightRuleRecord : MasterRecord<int>
{
    public int[] InitialDamages = new int[2];
    public int[] InitialUsedCbs = new int[2];
    public int[] MaxDamages = new int[2];
}

public sealed class FightRuleTable : MasterTable<int, FightRuleRecord>;
