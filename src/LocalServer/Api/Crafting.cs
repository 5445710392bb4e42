namespace Sixfold.LocalServer.Api;

/// <summary>Cards out of materials, and back.</summary>
internal static class Crafting
{
    /// <summary>Crafts all of these cards or none.</summary>
    public static CraftCardResponse CraftCard(Call c, long[] CardId, long[] CraftId)
    {
        if (CardId.Length != CraftId.Length) throw c.Refuse(ErrorCode.Recipe_Mismatch);
        foreach (var (card, recipe) in CardId.Zip(CraftId))
        {
            var unit = c.Master.Get<UnitTable>()[card];
            var row = c.Master.Get<CraftTable>()[recipe];
            if (unit == null || row == null || (row.ClanId, row.Rarity, row.SpCard) != (unit.ClanId, unit.Rarity, unit.IsSp))
                throw c.Refuse(ErrorCode.Recipe_Mismatch);
            if (c.Owned(card) >= PlayerLimits.Copies) throw c.Refuse(ErrorCode.Over_Limit_Possession);
            foreach (var (item, count) in row.ItemId.Zip(row.Count).Where(price => price.First != 0)) c.Pay(item, count);
            c.Give(card);
        }
        c.Did(Deed.CraftCard, CardId.Length);
        return new();
    }

    public static MaterializeCardResponse MaterializeCard(Call c, long[] CardId)
    {
        foreach (var card in CardId)
        {
            if (c.Master.Get<UnitTable>()[card] == null) throw c.Refuse(ErrorCode.Not_Enough_Card);
            c.Pay(card, 1);
            foreach (var (material, count) in c.MaterialsOf(card)) c.Give(material, count);
        }
        return new();
    }
}
