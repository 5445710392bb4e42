namespace Client.DataModel.Tables;

/// <summary>How dice come back and what they cost.</summary>
public sealed class SeasonEventDiceRecord : MasterRecord<long>
{
    public int InitialDice;
    public int DiceRecoveryMinutes;
    public int DiseSet;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class SeasonEventDiceTable : MasterTable<long, SeasonEventDiceRecord>;
