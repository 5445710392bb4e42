/*
 * RouletteId and FeverRouletteId each name a group of SeasonEventRouletteGroup rows, not a single
 * row, so one number stands for many sectors.
 */
namespace Client.DataModel.Tables;

/// <summary>The roulette at the start square.</summary>
public sealed class SeasonEventRouletteRecord : MasterRecord<long>
{
    public long RouletteId;
    public long FeverRouletteId;
    public int Type;
    [Reward] public long ItemId;
    public int Count;
}

public sealed class SeasonEventRouletteTable : MasterTable<long, SeasonEventRouletteRecord>;
