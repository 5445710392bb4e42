using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What several screens need to know about materials.</summary>
public static class MaterialHelper
{
    /// <summary>Explains a material, in the dark frame.</summary>
    public static Answer PushStateShowMaterial(StateStack s, IOpener from, long id) => MenuStateDelegates.PushStateShowItemDetail(
        s, from, [new((int)gv.ItemType.Material, id, 1)], "MENUS_MATERIAL_DETAIL", isBlackFrame: true,
        GameData.GetLocalizedText(GameData.MaterialTable?[id]?.DescId).Replace("\\n", "\n"));

    public static long GetPossessedCount(long id) => gv.Instance?.UserMaterialList?.Find(own => own.MaterialId == id)?.Count ?? 0;

    /// <summary>The crafting costs for the clans of these cards.</summary>
    public static CraftData[] Costs(IEnumerable<ModelCard> cards, SpritePool? icons)
    {
        var clans = cards.Select(card => card.ClanId).ToHashSet();
        return [.. (GameData.CraftTable?.Records ?? []).Where(row => clans.Contains(row.ClanId)).Select(row => new CraftData(row, icons))];
    }

    /// <summary>What special prints of these cards' clans give back.</summary>
    public static MaterializeData[] Returns(IEnumerable<ModelCard> cards, SpritePool? icons)
    {
        var clans = cards.Select(card => card.ClanId).ToHashSet();
        return [.. (GameData.MaterializeTable?.Records ?? []).Where(row => row.Sp && clans.Contains(row.Clan)).Select(row => new MaterializeData(row, icons))];
    }
}
