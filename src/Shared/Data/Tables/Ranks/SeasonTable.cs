namespace Client.DataModel.Tables;

/// <summary>A ranked season.</summary>
public sealed class SeasonRecord : MasterRecord<long>
{
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    public int SeasonRewardId;
    [TextId] public string SeasonNameId = "";
}

public sealed class SeasonTable : MasterTable<long, SeasonRecord>;
