namespace Client.DataModel.Tables;

/// <summary>Gems for the n-th refill of stamina.</summary>
public sealed class RecoverStaminaGemRecord : MasterRecord<int>
{
    public int ReceoverCount;
    public int GemCount;
}

public sealed class RecoverStaminaGemTable : MasterTable<int, RecoverStaminaGemRecord>;
