namespace Client.DataModel.Tables;

/// <summary>A rank of the ladder.</summary>
public sealed class RankRecord : MasterRecord<long>
{
    [TextId] public string NameId = "";
    [Member(typeof(RankFightRankId))] public int Rank;
    public int SubRank;
    public int AddPoint;
    public int SubPoint;
    public bool IsRankUp;
    public bool IsBonus;
    public string IconFileName = "";
    public string NameFileName = "";
}

public sealed class RankTable : MasterTable<long, RankRecord>;
