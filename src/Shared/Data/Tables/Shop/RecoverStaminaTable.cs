/*
 * Each row pairs an item with the stamina it restores.
 */
namespace Client.DataModel.Tables;

/// <summary>An item that refills stamina.</summary>
public sealed class RecoverStaminaRecord : MasterRecord<int>
{
    public int Type;
    /// <summary>
    /// RecoverStaminaAmount takes the place of a count column here.
    /// </summary>
    [Reward("Type", "RecoverStaminaAmount")] public long ItemId;
    public int RecoverStaminaAmount;
}

public sealed class RecoverStaminaTable : MasterTable<int, RecoverStaminaRecord>;
