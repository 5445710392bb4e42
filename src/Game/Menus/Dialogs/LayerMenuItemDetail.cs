using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What an item is, and how many of it the player has.</summary>
public sealed class LayerMenuItemDetail : LayerMenuItemDialog
{
    [Scene] public Label? HaveLabel;

    public static new Answer Open(StateStack s, IOpener from, List<ItemDialogRecord> things, DialogTexts texts, bool isBlack = false) =>
        Open<LayerMenuItemDetail>(s, from, "Menus_ItemDetail", things, texts, isBlack);

    /// <summary>A title's picture already shows its name.</summary>
    protected override string GetItemText() => Records[0].Type == (int)gv.ItemType.Title ? TitleLabel?.Text ?? "" : Records[0].GetNameText();

    protected override StateStackResult StateInit_(StateStack s)
    {
        var result = base.StateInit_(s);
        if (Records.Count == 0) return result;
        var have = GameData.GetItemPossessionCount(Records[0].ObjectId, Records[0].Type);
        HaveLabel?.Text = have > 0 ? string.Format(GameData.GetLocalizedText("MENUS_ITEM_HAVE"), have) : "";
        return result;
    }
}
