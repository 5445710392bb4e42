using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The gift of a day.</summary>
public class UILoginBonusItem : Component
{
    [Scene] public UIItemThumbnail? ItemThumbnail;
    [Scene] public Label? ItemCountLabel;

    public ItemGroupRecord? ItemGroup { get; private set; }
    public long Count => ItemGroup?.Count ?? 0;

    public void Setup(ItemGroupRecord? item, ModelMenuBase? model, Action? tapped = null)
    {
        ItemGroup = item;
        GameHelper.SetActive(ItemThumbnail, item != null);
        if (item == null) return;
        // Without a reset, the same item would keep its old action.
        ItemThumbnail?.Reset();
        ItemThumbnail?.Setup(item.ItemId, model?.GetItemKit(), tapped);
        ItemCountLabel?.Text = GameData.GetLocalizedTextWithFormat("MULTIPLE_ITEM", item.Count);
    }

    public string GetItemName() => ItemGroup == null ? "" : (gv.ItemType)ItemGroup.Type is gv.ItemType.Card or gv.ItemType.SpCard
        ? GameData.GetLocalizedText(GameData.UnitTable?[ItemGroup.ItemId]?.NameId ?? "")
        : GameData.GetLocalizedText(GameData.GetItemName((gv.ItemType)ItemGroup.Type, ItemGroup.ItemId));
}
