namespace Sixfold.Shared;

/// <summary>Gems for the next refill. Each one costs what its row says; beyond the table the last row's price stays.</summary>
public static class RecoveryPrices
{
    /// <param name="data">The tables.</param>
    /// <param name="count">Refills that the player has bought so far.</param>
    public static int OfStamina(MasterData data, int count) =>
        Next(data.Get<RecoverStaminaGemTable>().Records, row => row.ReceoverCount, count)?.GemCount ?? 0;

    public static int OfCharacterFight(MasterData data, int count) =>
        Next(data.Get<RecoverCharacterFightLimitGemTable>().Records, row => row.ReceoverCount, count)?.GemCount ?? 0;

    private static T? Next<T>(List<T> rows, Func<T, int> number, int count) where T : class
    {
        var last = rows.LastOrDefault();
        return last == null || count + 1 >= number(last) ? last : rows.Find(row => number(row) == count + 1);
    }
}
