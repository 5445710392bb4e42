namespace Client.DataModel.Tables;

/// <summary>A stage within the top rank.</summary>
public sealed class LegendStageRecord : MasterRecord<long>
{
    [TextId] public string NameId = "";
    public int Stage;
    public int MinPoint;
    public int MaxPoint;
    public int AddPoint;
    public int SubPoint;
    public int[] WinBonus = new int[2];
    public int[] LoseBonus = new int[2];
}

public sealed class LegendStageTable : MasterTable<long, LegendStageRecord>
{
    public LegendStageRecord? GetLegendStage(int point) => Records.Find(stage => stage.MinPoint <= point && point <= stage.MaxPoint);
    public int GetLegendStageNo(int point) => GetLegendStage(point)?.Stage ?? 0;
}
