namespace Sixfold.LocalServer.Api;

/// <summary>Stamina refills, for gems or with items.</summary>
internal static class Stamina
{
    public static RecoverStaminaResponse RecoverStamina(Call c)
    {
        if (c.Stamina >= c.MaxStamina) throw c.Refuse(ErrorCode.Already_Stamina_Max);
        var refills = c.Today<Refills>();
        c.Pay(c.Currency(ItemType.GemFree), RecoveryPrices.OfStamina(c.Master, refills.Count));
        refills.Count++;
        c.GiveStamina(c.MaxStamina - c.Stamina);
        return new();
    }

    public static UseItemResponse UseItem(Call c, long ItemId, int Count)
    {
        var row = c.Master.Get<RecoverStaminaTable>().Records.Find(row => row.ItemId == ItemId) ?? throw c.Refuse(ErrorCode.Not_Exist_Master);
        if (c.Stamina >= c.MaxStamina) throw c.Refuse(ErrorCode.Already_Stamina_Max);
        c.Pay(ItemId, 1, Count);
        c.GiveStamina((long)row.RecoverStaminaAmount * Count);
        return new();
    }
}
