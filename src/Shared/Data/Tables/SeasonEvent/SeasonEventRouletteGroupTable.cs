/*
 * Rows with the same RouletteGroupId form one wheel, which a SeasonEventRoulette row can name as
 * its normal or its fever roulette.
 */
namespace Client.DataModel.Tables;

/// <summary>A sector of a roulette.</summary>
public sealed class SeasonEventRouletteGroupRecord : MasterRecord<long>
{
    [Group("SeasonEventRoulette.RouletteId", "SeasonEventRoulette.FeverRouletteId")] public long RouletteGroupId;
    public int RouletteMapId;
    public int Rate;
    public string MessageID = "";
}

public sealed class SeasonEventRouletteGroupTable : MasterTable<long, SeasonEventRouletteGroupRecord>;
