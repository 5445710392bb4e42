namespace Client.Scenes.FightResult;

/// <summary>What a fight is worth according to the tables, before the server has answered.</summary>
public static class FightWorth
{
    /// <summary>Season points one by one, in the order in which the fight reports what earned them; the bonus for special cards comes last.</summary>
    public static Queue<long> GetFightEvaluationElementQueue(ResultFightRequestApiData fight, int consumptionStamina, long spCardBonus) =>
        new([.. GameData.ShpTable?.Worth(fight.getShpIds, consumptionStamina) ?? [], .. spCardBonus > 0 ? [spCardBonus] : Array.Empty<long>()]);

    /// <summary>The clan's experience. Neither won nor lost is a draw.</summary>
    public static int GetAcquisitionExp(bool isWin, bool isLose) => GameData.ExpTable?[isWin ? 1 : isLose ? 2 : 3]?.Exp ?? 0;
}
