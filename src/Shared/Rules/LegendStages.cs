namespace Sixfold.Shared;

/// <summary>Stages within the top rank: a hundred points each, the last one open.</summary>
public static class LegendStages
{
    public const int PointsPerStage = 100;

    public static int Of(MasterData data, long point) =>
        (int)Math.Min(point / PointsPerStage, data.Get<LegendStageTable>().Records.Select(stage => stage.Stage).DefaultIfEmpty().Max());
}
