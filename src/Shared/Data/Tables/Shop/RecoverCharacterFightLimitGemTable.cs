namespace Client.DataModel.Tables;

/// <summary>Gems for the n-th refill of a character's fights.</summary>
public sealed class RecoverCharacterFightLimitGemRecord : MasterRecord<int>
{
    public int ReceoverCount;
    public int GemCount;
}

public sealed class RecoverCharacterFightLimitGemTable : MasterTable<int, RecoverCharacterFightLimitGemRecord>;
