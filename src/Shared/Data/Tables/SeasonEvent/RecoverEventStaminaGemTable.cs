namespace Client.DataModel.Tables;

/// <summary>Gems for the next refill of an event's stamina.</summary>
public sealed class RecoverEventStaminaGemRecord : MasterRecord<long>
{
    public int ReceoverCount;
    public int GemCount;
}

public sealed class RecoverEventStaminaGemTable : MasterTable<long, RecoverEventStaminaGemRecord>;
